namespace Quellmarch.Meta;

public sealed partial class AchievementsImpl
{
    private sealed class AchievementImpl : IAchievement
    {
        private readonly AchievementsImpl achievements;
        private readonly AchievementDefinition definition;
        private SavegameAchievements stored = null!;
        private AchievementState state = null!;

        public AchievementImpl(AchievementsImpl achievements, AchievementDefinition definition)
        {
            (this.achievements, this.definition) = (achievements, definition);
            Load();
        }

        public AchievementDefinition AchievementDefinition => definition;

        /// <summary>Part of the savegame itself.</summary>
        public AchievementState State
        {
            get
            {
                if (stored != achievements.Stored) Load();
                return state;
            }
        }

        public int Current => State.GetCurrent();

        public float Progress => (float)Current / definition.GetTotal();

        public void Notified() => State.stateType = AchievementStateType.CompletedAndNotified;

        public void Collect() => State.stateType = AchievementStateType.Collected;

        public void IncrementProgress(int progress) => IncrementProgress(0, progress);

        public void IncrementProgress(int index, int progress)
        {
            if (IsCompleted()) return;
            index = Math.Min(index, definition.totals.Length - 1);
            SetCounter(index, State.currents![index] + progress);
        }

        public void SetProgress(int progress)
        {
            if (!IsCompleted()) SetCounter(0, progress);
        }

        public void Complete()
        {
            for (var i = 0; i < definition.totals.Length; i++) IncrementProgress(i, definition.totals[i]);
        }

        public bool IsCompleted() => State.stateType != AchievementStateType.Uncompleted;

        public bool IsNotified() => State.stateType is AchievementStateType.CompletedAndNotified or AchievementStateType.Collected;

        public void Reset() => State.Reset();

        private void SetCounter(int index, int value)
        {
            State.currents![index] = Math.Min(value, definition.totals[index]);
            CheckCompletion();
        }

        // Also completes achievements that required more in an earlier version of the game.
        private void Load()
        {
            stored = achievements.Stored;
            state = stored.GetAchievementState(definition.id) ?? new AchievementState();
            if (state.currents?.Length != definition.totals.Length) Array.Resize(ref state.currents, definition.totals.Length);
            stored.SetAchievementState(definition.id, state);
            CheckCompletion();
        }

        private void CheckCompletion()
        {
            if (state.stateType != AchievementStateType.Uncompleted || state.GetCurrent() < definition.GetTotal()) return;
            state.stateType = AchievementStateType.Completed;
            achievements.ReportProgress(this);
            if (definition.location == AchievementLocation.OnCompleted) achievements.SaveAndNotify(this);
        }
    }
}

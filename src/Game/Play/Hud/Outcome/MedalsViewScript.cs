using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>A medal for each difficulty. They are gold up to the highest difficulty at which the stage has been won.</summary>
public sealed class MedalsViewScript : Component
{
    private const string ShowingState = "Showing";
    private const float FirstStep = 0.01f;

    /// <summary>Calls <see cref="CreateParticles"/> when the medals land, and <see cref="OnComplete"/> when they have stopped.</summary>
    [Plays(ShowingState, Awaits = nameof(OnComplete))] public StateAnimator animator = null!;

    /// <summary>In the order of the difficulties. The last one is only shown to players who have unlocked that difficulty.</summary>
    public VictoryMedalScript[] medals = [];

    /// <summary>The distance between two medals. Four are closer together, so that the banner of a new award has room beside them.</summary>
    public float distance = 146, distanceOfFour = 126;

    /// <summary>Placed over the best medal.</summary>
    public RectTransform mainMedal = null!;

    /// <summary>Appears at the best medal.</summary>
    public Template? particleEffectTemplate;

    private Action<MedalsViewScript>? completeHandler;

    public void Show(MissionStatus status, Action<MedalsViewScript>? completed)
    {
        completeHandler = completed;
        ShowMedals();
        animator.Play(ShowingState, 0);
        animator.Advance(FirstStep);
    }

    public void OnComplete() => completeHandler?.Invoke(this);

    public void CreateParticles() => GenericParticleEffect.Burst(particleEffectTemplate, mainMedal.Transform);

    private static GameDifficulty GetBest()
    {
        var played = GameQuality.GameDifficulty;
        if (TriggerLogic.Current is not TriggerLogic { stageId: { Length: > 0 } stage }) return played;
        var before = GameManager.GetInstance().GetStagesManager().GetStageProgress(stage, createIfNotExists: false);
        return before != null && before.IsCompleted() && before.difficulty > played ? before.difficulty : played;
    }

    private void ShowMedals()
    {
        var best = GetBest();
        var knowsAll = best == GameDifficulty.Impossible
            || GameManager.GetInstance().GetCurrentSavegame().GetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, false);
        var count = knowsAll ? medals.Length : Math.Min(medals.Length, (int)GameDifficulty.Impossible);
        var gap = count > 3 ? distanceOfFour : distance;
        for (var i = 0; i < medals.Length; i++)
        {
            medals[i].Object.SetActive(i < count);
            medals[i].Configure(i <= (int)best);
            var place = medals[i].Get<RectTransform>()!;
            place.AnchoredPosition = new Vector2((i - (count - 1) / 2f) * gap, place.AnchoredPosition.Y);
            if (i == (int)best) mainMedal.AnchoredPosition = place.AnchoredPosition;
        }
    }
}

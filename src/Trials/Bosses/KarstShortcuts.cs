using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Buttons on the panel that skip to any part of the fight against Karst.</summary>
public static class KarstShortcuts
{
    private const float Wound = 5000, SkipSpeed = 8;

    extension(TriggerLogicStage21 stage)
    {
        /// <summary>True while he is up and fighting.</summary>
        public bool IsFighting => stage.bossPositionsController.CurrentPlace is { Exists: true } place && place.raadBoss.Object.ActiveInScene
            && place.raadBoss.Get<TargetableBehaviour>()!.IsTargetable() && !place.raadBoss.Get<DisableActionScript>()!.IsDisabled;

        /// <summary>Goes through the places in between at high speed. If there is no such place, it continues to the end.</summary>
        public void SkipTo(int position) => Work.Start(stage, stage.HurryTo(position));

        private IEnumerator<Wait> HurryTo(int position)
        {
            var (speed, places) = (Time.Scale, stage.bossPositionsController);
            Time.Scale = SkipSpeed;
            while (stage.Rarozira != null && !GenericLogic.IsGameFinished && (places.CurrentPosition < position || !stage.IsFighting))
            {
                if (places.CurrentPosition < position && places.CurrentPlace is { Exists: true } place)
                {
                    if (stage.IsFighting) place.raadBoss.Get<HealthBehaviour>()!.Kill();
                    if (place.raadBoss.portalRaroziraRegion.ActiveSelf) SendIn(place);
                }
                yield return Wait.Frame;
            }
            Time.Scale = speed;
        }
    }

    private static void SendIn(RaadBossPositionScript place)
    {
        var wayIn = place.raadBoss.portalRaroziraRegion.Transform.Position;
        var rarozira = place.GetRaroziraSquad()!;
        rarozira.GetHeroUnit()!.Transform.Place(wayIn);
        rarozira.ChangeSquadPosition(wayIn.ToVector2(), showFeedback: false);
    }

    internal static void AddTo(DebugPanelScript panel)
    {
        for (var i = 2; i <= 3; i++)
        {
            var position = i;
            Add($"Karst's place {position}", stage => stage.SkipTo(position), stage => stage.bossPositionsController.CurrentPosition < position);
        }
        Add("Wound Karst", static stage => Boss(stage).Get<HealthBehaviour>()!.doDamage(new DamageData { damage = Wound }), static stage => stage.IsFighting);
        Add("Next power", static stage => Boss(stage).Get<RaadBossPowersActionBehaviour>()!.EndCooldown(), static stage => stage.IsFighting);
        Add("His own attack", static stage => Boss(stage).Get<RaadBossSpecialAttackScript>()!.SetReady(true), static stage => stage.IsFighting);
        Add("Open the portal", static stage => Boss(stage).Get<HealthBehaviour>()!.Kill(), static stage => stage.IsFighting);

        void Add(string title, Action<TriggerLogicStage21> press, Func<TriggerLogicStage21, bool> canPress) => panel.AddBattleButton(title,
            _ => press((TriggerLogicStage21)TriggerLogic.Current!),
            button => button.SetActive(TriggerLogic.Current is TriggerLogicStage21 stage && canPress(stage)));
    }

    private static RaadBossScript Boss(TriggerLogicStage21 stage) => stage.bossPositionsController.CurrentPlace!.raadBoss;
}

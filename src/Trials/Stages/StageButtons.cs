using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>The panel's shortcuts for individual stages.</summary>
internal static class StageButtons
{
    [NameOf("object")] private const string FirstBone = "targetableBoneState1", SecondBone = "targetableBoneState2", ThirdBone = "targetableBoneState3";
    [NameOf("object")] private const string OlderEnding = "Older ending", GateYard = "Gyrodrome1", HornThawed = "Horn thawed";

    public static void AddTo(DebugPanelScript panel)
    {
        Add<TriggerLogicStage4>("Charge the cannon", static stage => stage.HackFinal());
        Add<TriggerLogicStage7>("Play the older ending", static _ =>
            UniqueGameObjects.GetCinematicsController()!.PlayCinematic(OlderEnding));
        Add<TriggerLogicStage18>("Break a bone", static _ => BreakBone());
        Add<TriggerLogicStage17>("Clear the gate", static _ => ClearGate());
        Add<TriggerLogicStage17>("Thaw the horn", static _ => SceneObject.Find(HornThawed)!.Get<TimeTrigger>()!.cooldown.Fill());
        Add<TriggerLogicStage14>("End Clerk Zero's act", static stage =>
        {
            if (stage.bossController.Get<EnemyPeripheralBossAI>()!.CurrentState != null) stage.bossController.health.Kill();
        });
        KarstShortcuts.AddTo(panel);

        void Add<T>(string title, Action<T> press) where T : TriggerLogic => panel.AddBattleButton(title,
            _ => press((T)TriggerLogic.Current!), static button => button.SetActive(TriggerLogic.Current is T));
    }

    /// <summary>Breaks the next bone on the way.</summary>
    private static void BreakBone()
    {
        foreach (var name in (string[])[FirstBone, SecondBone, ThirdBone])
            if (SceneObject.Find(name) is { } bone && bone.Get<HealthBehaviour>() is { } health && health.IsAlive())
            {
                health.Kill();
                return;
            }
    }

    /// <summary>The king then sets out. Enemies that are still on their way to the gate have to be beaten first.</summary>
    private static void ClearGate()
    {
        SceneObject.Find(GateYard)?.Get<HealthBehaviour>()!.Kill();
        GenericLogic.KillPlayerUnits(Players.PLAYER_1);
    }
}

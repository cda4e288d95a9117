using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Three switches that take longer than a shift. After that, the machines are switched off.</summary>
public sealed class TriggerLogicMinigame16 : TriggerLogicMinigame
{
    [NameOf("text")] private const string OneIsEnough = "MINIGAME_16_ONE_IS_ENOUGH";

    private const float HintTime = 6; // seconds

    [NameOf("object")] private const string Mecha = "MechaPosition", Guardians = "GuardianPosition", Rangers = "RangerPosition", Hero = "HeroPosition";

    private static readonly (SquadFamily Family, string Place)[] firstPlaces =
        [(SquadFamily.MECHA, Mecha), (SquadFamily.PSY, Guardians), (SquadFamily.ARMY, Rangers), (SquadFamily.HERO, Hero)];

    /// <summary>For stories that follow the health of an overseer. Each has an operation that finds him.</summary>
    public DamageTrigger? overseer1DamageTrigger, overseer2DamageTrigger;

    private Notification hint;

    public void MoveUnitsAtStart()
    {
        foreach (var (family, place) in firstPlaces)
            foreach (var squad in world!.GetSquads())
                if (squad.squadFamily == family) squad.ChangeSquadPosition(SceneObject.Find(place)!.Transform.Position.ToVector2(), showFeedback: false);
    }

    public void ConfigureOverseer1Trigger() => WatchOverseer(overseer1DamageTrigger);

    public void ConfigureOverseer2Trigger() => WatchOverseer(overseer2DamageTrigger);

    public void TeleportAll() => GenericLogic.TeleportEveryOne();

    public void ShowHint() => BattleNotices.Tell(NotificationType.None, OneIsEnough, "", HintTime, ref hint);

    /// <summary>From now on, nothing can be lost. The winners stay and hear what the eyes think of their work.</summary>
    public void CloseShift()
    {
        SecureVictory();
        GenericLogic.KillAllLeftoverEnemies();
    }
}

using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>
/// Shows a banner when the player has lost a base or a squad, and says how to get a new one. The player may not have seen it happen.
/// </summary>
public sealed class LossNoticesScript : Component
{
    [NameOf("text")] private const string SquadTitle = "NOTICE_SQUAD_LOST_TITLE", SquadText = "NOTICE_SQUAD_LOST", SquadTextWithBase = "NOTICE_SQUAD_LOST_BASE";
    [NameOf("text")] private const string SquadTextWithoutPoints = "NOTICE_SQUAD_LOST_WITHOUT_POINTS";
    [NameOf("text")] private const string BaseTitle = "NOTICE_BASE_LOST_TITLE", BaseText = "NOTICE_BASE_LOST";
    [NameOf("text")] private const string GroundText = "NOTICE_BASE_LOST_FOR_GOOD";

    private const float Seconds = 6;

    private ArmyPlayerController? player;
    private Notification last;

    protected override void OnStart()
    {
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (player == null) return;
        player.EventSquadDeath.Add(OnSquadLost);
        player.EventCheckpointStructureLost.Add(OnBaseLost);
    }

    protected override void OnDestroy()
    {
        if (player == null) return;
        player.EventSquadDeath.Remove(OnSquadLost);
        player.EventCheckpointStructureLost.Remove(OnBaseLost);
    }

    /// <summary>Ignores the hero, because his portrait shows it, and squads that were sent home.</summary>
    private void OnSquadLost(SquadBehaviour squad)
    {
        if (squad.dismissed || squad.squadFamily is SquadFamily.HERO or SquadFamily.NONE) return;
        var hasBase = SceneObject.FindFirst<UnitDeployerScript>() != null;
        var hasStock = player!.energy is { Exists: true } energy && energy.GetTotalEnergy() > 0;
        var canCall = player.totalCommandPoints > 0 && (hasBase || hasStock);
        Tell(NotificationType.SquadLost, SquadTitle, !canCall ? SquadTextWithoutPoints : hasBase ? SquadTextWithBase : SquadText);
    }

    private void OnBaseLost(EnergyStore lost)
    {
        var ground = lost is CheckpointStructureScript structure ? structure.GetVozovaduSource() : null;
        Tell(NotificationType.BaseLost, BaseTitle, ground == null || ground.Enabled ? BaseText : GroundText);
    }

    private void Tell(NotificationType type, string title, string text) => BattleNotices.Tell(type, title, text, Seconds, ref last);
}

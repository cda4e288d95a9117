using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>In some battles, squads can't be sent home. The hero can, as beside his portrait.</summary>
internal static class SquadsStay
{
    [NameOf("text")] private const string HowMany = "TOOLTIP_COMMAND_POINTS_WITHOUT_WAY_HOME";

    public static void BlockSellButton(SquadBehaviour squad)
    {
        if (squad.squadFamily != SquadFamily.HERO) squad.Object.AddComponentIfNotExist<SquadActionsConfiguration>().canSell = false;
    }

    /// <summary>The tooltip of the command points then doesn't advise it.</summary>
    public static void TellPlayer()
    {
        if (UniqueGameObjects.GetResourcesView() is not { } resources) return;
        resources.commandPointsText.GetInParents<HotkeyViewElementScript>(includeInactive: true)?.descriptionKey = HowMany;
    }
}

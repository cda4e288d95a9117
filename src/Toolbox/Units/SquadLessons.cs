using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Squads;

namespace Quellmarch.Toolbox;

/// <summary>For lessons that begin with a look at a squad.</summary>
public static class SquadLessons
{
    /// <summary>
    /// Sets whether the player can move the view, click this squad and send squads anywhere. From then on, the squad can always be sent home.
    /// </summary>
    public static void SetSquadTouch(this SquadBehaviour squad, bool enable)
    {
        if (enable) UniqueGameObjects.GetScrollManager()?.UnblockCamera();
        else UniqueGameObjects.GetScrollManager()?.BlockCamera();
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()?.Enabled = enable;
        squad.SetSelectable(enable);
        squad.Object.AddComponentIfNotExist<SquadActionsConfiguration>().canSell = true;
    }
}

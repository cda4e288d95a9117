using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Command;

/// <summary>Finds the player's structures at a point, so that a click on one doesn't select a soldier behind it or beside it.</summary>
public static class StructuresUnderPointer
{
    /// <summary>If there are several, returns the one in front; null if the player can't select any here.</summary>
    public static SelectObjectBehaviour? FindFront(World world, int player, Vector2 point)
    {
        SelectObjectBehaviour? front = null;
        foreach (var structure in world.GetPlayerUnits(player))
        {
            if (structure.targetType != TargetType.Structure) continue;
            if (front != null && structure.Transform.Position.Y >= front.Transform.Position.Y) continue;
            var selection = structure.Get<SelectObjectBehaviour>();
            if (selection == null || !selection.IsActiveAndEnabled || !selection.CanBeSelected()) continue;
            var area = structure.Get<BasicSpriteTouchBehaviour>();
            if (area != null && area.IsActiveAndEnabled && area.IsDrawnAt(point)) front = selection;
        }
        return front;
    }
}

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

    /// <summary>Appends the part of the world that the picture of each one takes.</summary>
    public static void CollectAreas(World world, int player, List<Rect> into)
    {
        foreach (var structure in world.GetPlayerUnits(player))
            if (GetPicture(structure) is { Exists: true } picture) into.Add(picture.Area);
    }

    /// <summary>True if the picture of one of them reaches into this part of the world.</summary>
    public static bool IsOneIn(World world, int player, Rect area)
    {
        foreach (var structure in world.GetPlayerUnits(player))
            if (GetPicture(structure) is { Exists: true } picture && picture.Area.Overlaps(area)) return true;
        return false;
    }

    private static BasicSpriteTouchBehaviour? GetPicture(TargetableBehaviour structure) =>
        structure.targetType == TargetType.Structure && structure.IsSelectable() && structure.Get<SelectObjectBehaviour>() is { IsActiveAndEnabled: true }
        && structure.Get<BasicSpriteTouchBehaviour>() is { IsActiveAndEnabled: true } picture ? picture : null;
}

using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Command;

/// <summary>Finds the player's structures at a point, so that a click on one doesn't select a soldier behind it.</summary>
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
            if (area != null && area.IsActiveAndEnabled && area.sprites.Exists(sprite => IsOn(sprite, point))) front = selection;
        }
        return front;
    }

    /// <summary>The corners of a picture don't count: they are empty, and soldiers can be seen there.</summary>
    private static bool IsOn(Sprite sprite, Vector2 point)
    {
        var area = sprite.LocalBounds;
        var place = sprite.Transform.ToLocal(new Vector3(point, 0)) - area.Center;
        return area.Extents is { X: > 0, Y: > 0 } && new Vector2(place.X / area.Extents.X, place.Y / area.Extents.Y).LengthSquared() <= 1;
    }
}

using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds trees and mushrooms that hide something to pick up.</summary>
internal sealed class PickupCheck : IComponentCheck
{
    private const string Scenery = "deco_";
    private const float Low = 15, Crown = 20; // what is seen of a pickup below the top of the tree, and next to it

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        var sizes = content.Pictures.Where(static picture => picture.Name.StartsWith(Scenery, StringComparison.Ordinal))
            .DistinctBy(static picture => picture.Name)
            .ToDictionary(static picture => picture.Name, static picture => new Vector2(picture.Width, picture.Height));
        rules.Add<NamedSpriteComponent>((tree, review) =>
        {
            if (!review.IsScene || !sizes.TryGetValue(tree.spriteName, out var size)) return;
            var parts = new StageParts(review.Trees);
            foreach (var pickup in parts.All<PickupScript>().Concat<Component>(parts.All<ArmyChestScript>()))
            {
                var way = (pickup.Transform.Position - tree.Transform.Position).ToVector2();
                if (Math.Abs(way.X) < size.X / 2 - Crown && way.Y >= 0 && way.Y < size.Y - Low) review.Report($"it hides \"{pickup.Object.Name}\"");
            }
        });
    }
}

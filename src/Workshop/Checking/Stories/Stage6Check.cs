using System.Numerics;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds large stones in the sixth stage that would fall on the unit that releases them.</summary>
internal sealed class Stage6Check : IComponentCheck
{
    private const float Safe = 180; // the stone kills within 100, and nobody gets far before it lands

    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<TriggerLogicStage6>((director, review) =>
    {
        foreach (var stone in director.stones)
            if (stone is { big: { } place, at: { } cause } && cause.Get<AreaTrigger>() is { polygonCollider: { } area }
                && !IsSafe(area, place.Transform.Position.ToVector2()))
                review.Report($"\"{place.Name}\" falls on whoever raises \"{cause.GetEventName()}\"", "stones");
    });

    private static bool IsSafe(PolygonCollider area, Vector2 place)
    {
        var corners = area.Points.ConvertAll(corner => Vector2.Transform(corner, area.Transform.Matrix));
        return !Outlines.Contains(corners, place) && Outlines.DistanceSquared(corners, place) >= Safe * Safe;
    }
}

using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Something that a click reaches, and where it is on the screen.</summary>
internal readonly record struct Toy(string Name, Vector2 Place)
{
    private static readonly Vector2 body = new(0, 12); // units are touched above their feet

    /// <summary>The buttons, switches and fields of the interface that aren't covered.</summary>
    public static List<Toy> FindInInterface()
    {
        var all = new List<IPointerClick>();
        SceneObject.FindAll(all);
        var toys = new List<Toy>();
        foreach (var target in all)
        {
            if (target is Button { Works: false } || target is not Component component || component.Get<RectTransform>() is not { } rect) continue;
            var center = Vector2.Transform(rect.Area.Center, rect.Transform.Matrix);
            var canvas = component.Object.GetInParents<Canvas>();
            if (Reaches(center)) toys.Add(new Toy(component.Object.Path, center));
            else if (canvas != null && canvas.EventCamera is { Exists: true } camera && camera.WorldToScreen(center) is var seen && Reaches(seen))
                toys.Add(new Toy(component.Object.Path, seen));

            bool Reaches(Vector2 place) =>
                IsOnScreen(place) && Pointers.At(place) is { Exists: true } hit && ReferenceEquals(hit.GetInParents<IPointerClick>(), target);
        }
        return toys;
    }

    /// <summary>Units, towers and everything else in a battle that answers to clicks.</summary>
    public static List<Toy> FindInBattle()
    {
        var all = new List<TouchBehaviour>();
        SceneObject.FindAll(all);
        var toys = new List<Toy>();
        foreach (var target in all)
        {
            if (!target.IsTouchEnabled || target is not TouchEvaluator { TouchCamera: { Exists: true } camera }) continue;
            var place = camera.WorldToScreen(target.Transform.Position.ToVector2() + body);
            if (IsOnScreen(place) && Pointers.At(place) == null) toys.Add(new Toy(target.Object.Path, place));
        }
        return toys;
    }

    private static bool IsOnScreen(Vector2 place) => place.X > 0 && place.Y > 0 && place.X < Screen.Width && place.Y < Screen.Height;
}

using Quellmarch.Army;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Text;

namespace Quellmarch.Hud;

/// <summary>
/// Keeps a text on the battlefield from appearing behind the HUD's panels, a tooltip or the flag of a goal, or on a text that says something else. Texts about
/// something out of view stay there.
/// </summary>
[Requires(typeof(TextMesh))]
public sealed class BesidePanelsScript : Component, PlaceForText
{
    private const float Gap = 6;

    private static readonly List<BesidePanelsScript> texts = [];
    private static readonly List<Rect> taken = [];

    private TextMesh text = null!;

    /// <summary>Appends the area of each of these texts, in screen points.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        texts.Clear();
        SceneObject.FindAll(texts);
        foreach (var remark in texts) into.Add(camera.WorldToScreen(Rect.Around(remark.Transform.Position.ToVector2(), remark.text.Layout.Size)));
    }

    public Vector2 Find(Vector2 wanted, Vector2 size, float height)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera || !camera.View.Contains(wanted)) return wanted;
        taken.Clear();
        texts.Clear();
        ScreenPlan.ForRemarks.CollectAreas(taken);
        SceneObject.FindAll(texts);
        foreach (var other in texts)
            if (other != this && other.text.Text != text.Text) taken.Add(GetArea(other.Transform.Position.ToVector2(), other.text.Layout.Size));
        var area = Rect.Around(wanted, size);
        var free = ScreenPlan.FindFreePlace(GetArea(wanted, size).Grown(Gap), new Vector2(Screen.Width, Screen.Height), taken) + new Vector2(Gap);
        return wanted + camera.ScreenToWorld(free) - area.Position;

        // Includes the way that a text rises.
        Rect GetArea(Vector2 center, Vector2 size) => camera.WorldToScreen(Rect.Around(center, size) with { Height = size.Y + height });
    }

    protected override void OnCreate() => text = Get<TextMesh>()!;
}

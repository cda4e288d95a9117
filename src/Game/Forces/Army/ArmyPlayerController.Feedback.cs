using Quellmarch.Battlefield;
using Quellmarch.Engine.Text;

namespace Quellmarch.Army;

// Effects on the ground that the player sees.
public partial class ArmyPlayerController
{
    private const float FadingTime = 1;
    private const float UpperMargin = 45; // as far as texts rise before they fade

    private static readonly Vector3 reasonOffset = new(0, 30, 0);

    /// <summary>A text that rises and fades.</summary>
    public Template? energyRewardTemplate;
    public Vector3 energyRewardStartOffset;

    /// <summary>The same for words. They are larger, because they have to be read in the middle of a fight.</summary>
    public Template? remarkTemplate;

    /// <summary>Shown where an order can't be carried out.</summary>
    public Template? errorFeedbackTemplate;

    public override void SpawnEnergyReward(Vector2 position, int energy)
    {
        if (energy == 0) return;
        var start = new Vector3(position, 0) + energyRewardStartOffset;
        var (text, colour) = energy > 0 ? ($"+{energy}", Utils.ENERGY_COLLECT_COLOR) : ($"{energy}", Utils.ENERGY_SPEND_COLOR);
        Rise(energyRewardTemplate, start, text, colour, 100, 3, Easing.QuadIn);
    }

    /// <param name="reason">The key of a text, which rises from the mark.</param>
    /// <returns>The text, for callers that remove it when it is no longer true.</returns>
    [Living]
    public SceneObject? ShowErrorFeedback(Vector2 position, string reason)
    {
        ShowErrorMark(position);
        return ShowRemark(position, reason);
    }

    public void ShowErrorMark(Vector2 position)
    {
        var mark = errorFeedbackTemplate == null ? null : PoolManager.Spawn(errorFeedbackTemplate);
        if (mark != null) mark.Get<MovementIndicatorViewScript>()!.Show(position);
    }

    /// <summary>A short text over a place or a squad.</summary>
    /// <param name="text">Its key.</param>
    [Living]
    public SceneObject? ShowRemark(Vector2 position, string text)
    {
        var words = Localization.GetLocalizedString(text);
        return Rise(remarkTemplate, new Vector3(position, 0) + reasonOffset, words, Color.White, 20, FadingTime + ReadingTime.Of(words), Easing.QuintIn);
    }

    public void ShowTapFeedback(Vector2 position)
    {
        if (world != null && world.EffectsController is { } effects) effects.CreateTapFeedback(position);
    }

    [Living]
    private static SceneObject? Rise(Template? template, Vector3 from, string text, Color colour, float height, float seconds, Easing fading)
    {
        var o = template == null ? null : PoolManager.Spawn(template);
        if (o == null) return null;
        var label = o.Get<TextMesh>()!;
        (label.Text, label.Color) = (text, colour);
        from = new Vector3(KeepInView(from.ToVector2(), label.Layout.Size.X), from.Z);
        if (o.Get<PlaceForText>() is { Exists: true } free) from = new Vector3(free.Find(from.ToVector2(), label.Layout.Size, height), from.Z);
        o.Transform.Place(from);
        Tween.Alpha(o, 0, seconds).From(1).Ease(fading);
        Tween.MoveLocalY(o, from.Y + height, seconds).OnComplete(PoolManager.ReturnToPoolOrDestroy, o);
        return o;
    }

    /// <summary>A text at the side or at the upper edge of the screen would be cut off. Texts about something out of view stay there.</summary>
    private static Vector2 KeepInView(Vector2 from, float width)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return from;
        var (view, free) = (camera.View, camera.View.Grown(-width / 2));
        if (from.X < view.X || from.X > view.Right || from.Y < view.Y || from.Y > view.Top + UpperMargin || free.Width <= 0) return from;
        return new Vector2(Math.Clamp(from.X, free.X, free.Right), Math.Min(from.Y, view.Top - UpperMargin));
    }
}

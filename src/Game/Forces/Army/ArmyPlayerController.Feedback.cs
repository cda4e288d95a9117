using Quellmarch.Battlefield;
using Quellmarch.Engine.Text;

namespace Quellmarch.Army;

// Effects on the ground that the player sees.
public partial class ArmyPlayerController
{
    private static readonly Vector3 reasonOffset = new(0, 30, 0);

    /// <summary>A text that rises and fades.</summary>
    public Template? energyRewardTemplate;
    public Vector3 energyRewardStartOffset;

    /// <summary>Shown where an order can't be carried out.</summary>
    public Template? errorFeedbackTemplate;

    public override void SpawnEnergyReward(Vector2 position, int energy)
    {
        if (energy == 0) return;
        var start = new Vector3(position, 0) + energyRewardStartOffset;
        Rise(start, energy > 0 ? $"+{energy}" : $"{energy}", energy > 0 ? Utils.ENERGY_COLLECT_COLOR : Utils.ENERGY_SPEND_COLOR, 1, 100, 3);
    }

    /// <param name="reason">The key of a text, which rises from the mark.</param>
    public void ShowErrorFeedback(Vector2 position, string reason)
    {
        var mark = errorFeedbackTemplate == null ? null : PoolManager.Spawn(errorFeedbackTemplate);
        if (mark != null) mark.Get<MovementIndicatorViewScript>()!.Show(position);
        Rise(new Vector3(position, 0) + reasonOffset, Localization.GetLocalizedString(reason), Color.White, 1, 20, 2.5f);
    }

    public void ShowTapFeedback(Vector2 position)
    {
        if (world != null && world.EffectsController is { } effects) effects.CreateTapFeedback(position);
    }

    private void Rise(Vector3 from, string text, Color colour, float scale, float height, float seconds)
    {
        var o = energyRewardTemplate == null ? null : PoolManager.Spawn(energyRewardTemplate);
        if (o == null) return;
        var label = o.Get<TextMesh>()!;
        (label.Text, label.Color) = (text, colour);
        from.X = KeepInView(from.X, label.Layout.Size.X * scale);
        o.Transform.Place(from);
        o.Transform.LocalScale = new Vector3(scale, scale, 1);
        Tween.Alpha(o, 0, seconds).From(1).Ease(Easing.QuadIn);
        Tween.MoveLocalY(o, from.Y + height, seconds).OnComplete(PoolManager.ReturnToPoolOrDestroy, o);
    }

    /// <summary>A long text at the side of the screen would be cut off.</summary>
    private static float KeepInView(float x, float width)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return x;
        var free = camera.View.Grown(-width / 2);
        return x < camera.View.X || x > camera.View.Right || free.Width <= 0 ? x : Math.Clamp(x, free.X, free.Right);
    }
}

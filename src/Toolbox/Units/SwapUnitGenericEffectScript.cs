using Quellmarch.Engine.Sprites;
using Quellmarch.Squads;

namespace Quellmarch.Toolbox;

/// <summary>For units without special pictures for this: a red shape represents the old unit, and then a blue one the new unit.</summary>
public sealed class SwapUnitGenericEffectScript : SwapUnitEffectScript
{
    private const float Seconds = 1; // for each half

    private static readonly Color red = new(1, 0, 0), blue = new(0, 0, 1);

    /// <summary>The shape.</summary>
    public Sprite sprite = null!;

    public override float GetDuration() => 2 * Seconds;

    protected override void StartAnimationOut()
    {
        if (target!.GetInChildren<Sprite>() is { } model) sprite.Handle = model.Handle;
        CopyFlip(sprite.Object, target);
        sprite.Color = red;
        Work.Call(Object, Seconds, OnEventSwapOutEffectCompleted);
    }

    protected override void StartAnimationIn()
    {
        sprite.Color = blue;
        Work.Call(Object, Seconds, OnEventSwapInEffectCompleted);
    }
}

using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Scales a sprite according to the fraction.</summary>
public class SpriteScaleLerperBehaviour : SpriteScaleLerperBase
{
    public Sprite sprite = null!;
    public Vector3 zeroScale = new(0, 1, 1);

    /// <summary>Initially the scale of the sprite.</summary>
    public Vector3 oneScale = Vector3.One;

    public override bool ForceInvisible { get; set; }

    public override bool IsFull() => sprite.Scale == oneScale;

    public override bool IsEmpty() => sprite.Scale.X == 0;

    public override void MakeFull() => sprite.Scale = oneScale;

    public virtual void SetProgress(float fraction) =>
        sprite.Scale = fraction >= 1 ? oneScale : Vector3.Lerp(zeroScale, oneScale, Math.Max(fraction, 0));

    protected override void OnCreate()
    {
        oneScale = sprite.Scale;
        SetProgress(1);
    }
}

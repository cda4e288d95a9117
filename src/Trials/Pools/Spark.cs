using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Flies out, sinks, goes dark and returns to its pool.</summary>
internal sealed class Spark : Component
{
    // Its first color is between the first two, and its last is the third.
    public Color hot = Color.FromHex(0xffe27a);
    public Color warm = Color.FromHex(0xff7a1c);
    public Color cold = Color.FromHex(0xe02810);

    /// <summary>How far it can fly, and how far it sinks.</summary>
    public float reach = 190;
    public float fall = 90;

    /// <summary>Half the width of the object that it breaks out of.</summary>
    public float spread;

    public float size = 1;

    private Sprite sprite = null!;

    /// <summary>The number of existing sparks, both idle and flying.</summary>
    public static int Made { get; private set; }

    /// <summary>Takes this many sparks from their pool and throws them from a place.</summary>
    public static void Throw(Template template, int count, Vector2 from)
    {
        for (var i = 0; i < count; i++)
            PoolManager.Spawn(template)?.Get<Spark>()!.Fly(from);
    }

    protected override void OnCreate()
    {
        sprite = Get<Sprite>()!;
        sprite.SetSprite(SparkSheet.Sheet, 0);
        Made++;
    }

    protected override void OnDestroy() => Made--;

    private void Fly(Vector2 from)
    {
        var seconds = Rng.Range(0.5f, 1.3f);
        var to = from + Rng.InUnitCircle() * reach;
        Transform.Place(new Vector3(from + Rng.InUnitCircle() * spread, 0));
        sprite.Color = Color.Lerp(hot, warm, Rng.Value);
        Transform.LocalScale = new Vector3(size * Rng.Range(0.5f, 1.5f));

        Tween.MoveX(Object, to.X, seconds).Ease(Easing.CubicOut);
        Tween.MoveY(Object, to.Y, seconds * 0.5f).Ease(Easing.QuadOut);
        Tween.MoveY(Object, to.Y - fall, seconds * 0.5f).Delay(seconds * 0.5f).Ease(Easing.QuadIn);
        Tween.Tint(Object, cold, seconds);
        Tween.Alpha(Object, 0, seconds).Ease(Easing.QuadIn).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }
}

using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Developer.Pools;

/// <summary>Flies out, sinks, goes dark and returns to its pool.</summary>
internal sealed class Spark : Component
{
    private static readonly Color Hot = Color.FromHex(0xffe27a), Warm = Color.FromHex(0xff7a1c), Cold = Color.FromHex(0xe02810);

    private Sprite sprite = null!;

    /// <summary>Sparks that exist, idle or flying.</summary>
    public static int Made { get; private set; }

    public void Fly(Vector2 from)
    {
        var seconds = Rng.Range(0.5f, 1.3f);
        var reach = Rng.InUnitCircle() * 190;
        Transform.Place(new Vector3(from, 0));
        sprite.Color = Color.Lerp(Hot, Warm, Rng.Value);
        Transform.LocalScale = new Vector3(Rng.Range(0.5f, 1.5f));

        Tween.MoveX(Object, from.X + reach.X, seconds).Ease(Easing.CubicOut);
        Tween.MoveY(Object, from.Y + reach.Y, seconds * 0.5f).Ease(Easing.QuadOut);
        Tween.MoveY(Object, from.Y + reach.Y - 90, seconds * 0.5f).Delay(seconds * 0.5f).Ease(Easing.QuadIn);
        Tween.Tint(Object, Cold, seconds);
        Tween.Alpha(Object, 0, seconds).Ease(Easing.QuadIn).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }

    protected override void OnCreate()
    {
        sprite = Get<Sprite>()!;
        Made++;
    }

    protected override void OnDestroy() => Made--;
}

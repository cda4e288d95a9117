using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The warning while the boss charges a blast: the ground that will be destroyed is red, and arrows along its edge show the way out.
/// </summary>
public sealed class FellwrightBossBlastWarning : Component, Poolable
{
    private const float FadeTime = 0.5f, Swing = 14, BeatsPerSecond = 1.1f;

    /// <summary>How far inside the edge the arrows are, so that they never leave the red ground.</summary>
    private const float Inset = 40;

    [NameOf("sprite")] public string arrowSpriteName = "";
    public int count = 32;

    /// <summary>The red ground. It is scaled to the range, whatever the size of its picture.</summary>
    public Sprite ground = null!;

    private Sprite[] arrows = [];
    private float range, time;

    public void OnSpawned() => time = 0;

    public void Show(Vector3 center, float range)
    {
        this.range = range;
        Transform.Place(center with { Z = 0 });
        var scale = range / ground.LocalBounds.Extents.X;
        ground.Transform.LocalScale = new Vector3(scale, scale, 1);
        Fade(ground, 0, 1);
        foreach (var arrow in arrows) Fade(arrow, 0, 1);
        Arrange();
    }

    /// <summary>Afterward, the object goes back to its pool.</summary>
    public void Hide()
    {
        Fade(ground, 1, 0);
        foreach (var arrow in arrows) Fade(arrow, 1, 0);
        Work.Call(Object, FadeTime, PoolManager.ReturnToPoolOrDestroy, Object);
    }

    protected override void OnCreate()
    {
        arrows = new Sprite[count];
        for (var i = 0; i < count; i++)
        {
            arrows[i] = new SceneObject("Arrow", Object) { Layer = Object.Layer }.Add<Sprite>();
            arrows[i].SetSprite(SpriteCache.Instance.GetSprite(arrowSpriteName));
        }
    }

    protected override void OnFrame()
    {
        time += Time.Delta;
        Arrange();
    }

    private static void Fade(Sprite sprite, float from, float to)
    {
        Work.Cancel(sprite.Object);
        Tween.Alpha(sprite.Object, to, FadeTime).From(from);
    }

    private void Arrange()
    {
        var far = range - Inset + Swing * MathF.Abs(MathF.Sin(time * BeatsPerSecond * MathF.PI));
        for (var i = 0; i < arrows.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / arrows.Length);
            var way = new Vector2(cos, sin * Utils.RANGE_MULTIPLIER);
            arrows[i].Transform.LocalPosition = (way * far).ToVector3();
            arrows[i].Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        }
    }
}

using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Covers the area with a disc while the player captures it.</summary>
public sealed class CaptureIndicatorAreaViewScript : CaptureIndicatorViewScript, RangeProvider
{
    public Template spriteTemplate = null!;

    /// <summary>A round sprite.</summary>
    [NameOf("sprite")] public string spriteName = "";
    public Color spriteColor = Color.White;
    public Layer.LayerName spriteLayerName = Layer.LayerName.Decals;
    public float fadeTime = 0.25f;

    private readonly Action<CapturableScript> hide;
    private Sprite? sprite;
    private float sizeForRange; // the scale for a range of 1
    private bool visible;
    private bool busy;

    public CaptureIndicatorAreaViewScript() => hide = _ => Hide();

    private bool IsTaken => capturable != null && capturable.IsCapturing() && capturable.capturePlayer == Players.PLAYER_0;

    public float GetEffectiveRange() => capturable == null ? 0 : capturable.range;

    public void Show()
    {
        visible = busy = true;
        CreateSprite();
        if (sprite != null) Tween.Alpha(sprite.Object, spriteColor.A, fadeTime).OnComplete(() => busy = false);
    }

    public void Hide()
    {
        visible = false;
        if (sprite == null) return;
        busy = true;
        Work.Cancel(sprite.Object);
        Tween.Alpha(sprite.Object, 0, fadeTime).OnComplete(DestroySprite);
    }

    protected override void OnLateFrame()
    {
        if (capturable == null) return;
        if (sprite != null) sprite.Transform.LocalScale = new(sizeForRange * capturable.range, sizeForRange * capturable.range * Utils.RANGE_MULTIPLIER, 1);
        if (busy || IsTaken == visible) return;
        if (visible) Hide();
        else Show();
    }

    protected override void OnDisable()
    {
        visible = false;
        DestroySprite();
    }

    private void CreateSprite()
    {
        var o = sprite == null ? PoolManager.Spawn(spriteTemplate) : null;
        if (o == null) return;
        sprite = o.Get<Sprite>()!;
        sprite.SetSprite(SpriteCache.Instance.GetSprite(spriteName));
        sprite.Color = spriteColor.WithAlpha(0);
        sizeForRange = 2 / sprite.LocalBounds.Size.X;
        o.Transform.Place(Transform.Position with { Z = 0 });
        o.Get<LayerBehaviour>()?.SetLayer(spriteLayerName);
        capturable!.EventOnStopCapturing.Add(hide);
    }

    private void DestroySprite()
    {
        busy = false;
        if (sprite == null) return;
        capturable!.EventOnStopCapturing.Remove(hide);
        PoolManager.ReturnToPoolOrDestroy(sprite.Object);
        sprite = null;
    }
}

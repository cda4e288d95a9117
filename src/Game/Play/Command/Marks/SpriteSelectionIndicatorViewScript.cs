using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Command;

/// <summary>Fills the area with light.</summary>
public sealed class SpriteSelectionIndicatorViewScript : SelectionIndicatorViewScript
{
    public Sprite sprite = null!;
    [NameOf("sprite")] public string spriteName = "gui_fillcircle_0036";
    public Color spriteColor = Color.FromHex(0x78e3ff).WithAlpha(0.4f);
    public float spriteScale = 1.1f;
    public float fadeOutTime = 0.2f;
    public float fadeOutDelay = 0.1f;
    public Easing fadeTweenType = Easing.Linear;

    private Vector3 scaleMultiplier;

    public override void ShowRange(Vector2 centre)
    {
        var o = sprite.Object;
        Work.Cancel(o);
        o.SetActive(true);
        o.Transform.LocalScale = spriteScale * range * scaleMultiplier;
        o.Transform.SetLocalPosition2(centre);
        sprite.Color = spriteColor;
        Tween.Alpha(o, 0, fadeOutTime).Delay(fadeOutDelay).Ease(fadeTweenType).OnComplete(Hide);
    }

    protected override void OnCreate()
    {
        sprite.SetSprite(SpriteCache.Instance.GetSprite(spriteName));
        var half = sprite.LocalBounds.Extents.X;
        scaleMultiplier = new Vector3(1, Utils.RANGE_MULTIPLIER, 1) / half;
        Hide();
    }

    private void Hide() => sprite.Object.SetActive(false);
}

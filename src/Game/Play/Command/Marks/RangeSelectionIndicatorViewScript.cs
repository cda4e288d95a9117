using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Command;

/// <summary>Icons around the edge of the area.</summary>
public sealed class RangeSelectionIndicatorViewScript : SelectionIndicatorViewScript
{
    public int count = 8;
    public float delay = 0.25f;
    public float fadeOut = 0.25f;
    [NameOf("sprite")] public string spriteName = "ui_multiple_selection_area";
    public float spriteScale = 0.5f;
    public float baseSpriteRotation = -90;

    /// <summary>If the area is smaller than this, only every second icon is shown.</summary>
    public float rangeOdd;

    private Sprite[] rangeSprites = [];

    public override void ShowRange(Vector2 centre)
    {
        ShowRangeWithoutFade(centre);
        FadeOut();
    }

    public void ShowRangeWithoutFade(Vector2 centre)
    {
        Work.Cancel(Object);
        Transform.LocalPosition = new Vector3(centre, 0);
        Show();
        UpdateRange(range);
        SetAlpha(1);
    }

    /// <summary>Fades twice, so that it flashes.</summary>
    public void FadeOut()
    {
        Work.Cancel(Object);
        SetAlpha(1);
        Tween.Value(Object, 1, 0, fadeOut, SetAlpha).Delay(delay).Repeat(2).OnComplete(Hide);
    }

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    public void UpdateRange(float range)
    {
        for (var i = 0; i < rangeSprites.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            var icon = rangeSprites[i];
            icon.Transform.LocalPosition = new Vector3(range * cos, Utils.RANGE_MULTIPLIER * range * sin, 0);
            icon.Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(-sin, -cos)) - 90 + baseSpriteRotation;
            icon.Object.SetActive(i % 2 == 0 || rangeOdd < range);
        }
    }

    public void SetAlpha(float alpha)
    {
        foreach (var sprite in rangeSprites) sprite.Alpha = alpha;
    }

    protected override void OnCreate()
    {
        rangeSprites = new Sprite[count];
        for (var i = 0; i < count; i++)
        {
            var icon = new SceneObject($"{Object.Name}_icon_{i}", Object) { Layer = Object.Layer };
            var sprite = rangeSprites[i] = icon.Add<Sprite>();
            sprite.SetSprite(SpriteCache.Instance.GetSprite(spriteName));
            sprite.FlipY = true;
            icon.Transform.LocalScale = new Vector3(spriteScale);
            icon.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Decals);
        }
        Hide();
    }

    private void SetVisible(bool visible)
    {
        foreach (var sprite in rangeSprites) sprite.Object.SetActive(visible);
    }
}

using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Shows the bar only if the unit is damaged.</summary>
public sealed class HideOnFullHealthScript : Component, HealthBarVisibility, Poolable
{
    /// <summary>If content sets none, the first one below the object is used.</summary>
    public SpriteScaleLerperBase? barScript;
    public List<Sprite> sprites = [];

    // In seconds.
    public float showBarDuration = 0.15f;
    public float hideBarDuration = 0.25f;
    public float hideBarDelay = 0.5f;

    private readonly BoolMonitor isVisibleMonitor = new(true);
    private readonly List<int> alphaTweenIds = [];

    public bool IsVisibleMonitor => isVisibleMonitor.GetCurrentValue();

    /// <summary>Also true while it fades.</summary>
    public bool IsVisible => sprites.Count > 0 && sprites[0].Visible;

    private bool ShouldBeVisible => !barScript!.ForceInvisible && (barScript.isShownWhenFull || !barScript.IsFull()) && !barScript.IsEmpty();

    public void OnSpawned() => Initialize();

    public void OnPooled() => barScript!.MakeFull();

    /// <summary>Fades out now, for owners that hide their bar themselves.</summary>
    public void ForceHideFade(float delay)
    {
        for (var i = 0; i < sprites.Count; i++)
        {
            Work.Cancel(alphaTweenIds[i]);
            alphaTweenIds[i] = Tween.Alpha(sprites[i].Object, 0, hideBarDuration).From(1).Delay(delay).Ease(Easing.QuadIn).OnComplete(hide, sprites[i]);
        }
    }

    /// <summary>Updates the visibility without a fade.</summary>
    public void UpdateVisibleMonitor(bool value) => isVisibleMonitor.SetCurrentValue(value);

    protected override void OnCreate()
    {
        if (barScript == null) barScript = GetInChildren<SpriteScaleLerperBase>();
        while (alphaTweenIds.Count < sprites.Count) alphaTweenIds.Add(0);
        Initialize();
    }

    protected override void OnLateFrame()
    {
        isVisibleMonitor.Update(ShouldBeVisible);
        if (!isVisibleMonitor.WasChanged()) return;
        if (isVisibleMonitor.GetCurrentValue()) ShowFade();
        else ForceHideFade(barScript!.IsEmpty() ? 0 : hideBarDelay);
    }

    private static readonly Action<Sprite> hide = static sprite => sprite.Visible = false;

    private void Initialize()
    {
        if (!ShouldBeVisible)
            foreach (var sprite in sprites) sprite.Visible = false;
        isVisibleMonitor.SetCurrentValue(IsVisible); // if it should be visible and isn't yet, it appears in the next frame
    }

    private void ShowFade()
    {
        for (var i = 0; i < sprites.Count; i++)
        {
            Work.Cancel(alphaTweenIds[i]);
            (sprites[i].Alpha, sprites[i].Visible) = (0, true);
            alphaTweenIds[i] = Tween.Alpha(sprites[i].Object, 1, showBarDuration).Ease(Easing.QuadIn);
        }
    }
}

using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>
/// The player's memory of an entity. It is shown while the entity is out of sight. It stays after the entity is gone, until the
/// player sees that the place is empty.
/// </summary>
[Order(VisibleSystem.Order + 1)] // until VisibleSystem has run, new entities are still visible
public sealed class FogLastViewObjectScript : Component
{
    private const float RememberedAlpha = 0.8f, SecondsToFade = 1;

    private readonly List<Sprite> sprites = [];
    private FogLastViewConfiguratorScript? fogViewConfigurator; // null when the entity is gone
    private PlayerVision teamVision = null!; // set in Configure
    private Bounds visionBounds;
    private Tween fade;
    private Action<float>? setAlpha;
    private bool wasShown, isShowing;
    private int used;

    internal bool IsDrawnAt(Vector2 point)
    {
        for (var i = 0; isShowing && i < used; i++)
            if (sprites[i].WorldBounds.Contains(point)) return true;
        return false;
    }

    internal void Configure(PlayerVision vision, FogLastViewConfiguratorScript entity)
    {
        (teamVision, fogViewConfigurator) = (vision, entity);
        wasShown = false;
        Hide();
    }

    /// <summary>Called when the entity is gone. A player who doesn't see that still remembers it.</summary>
    internal void Leave()
    {
        fogViewConfigurator = null;
        if (!isShowing) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Clears the old appearance. After this, <see cref="Add"/> adds the visible sprites.</summary>
    internal void Begin(Vector3 place, Bounds visionBounds)
    {
        Transform.Place(place);
        this.visionBounds = visionBounds;
        used = 0;
    }

    internal void Add(Sprite original, SpriteHandle picture)
    {
        if (used == sprites.Count) sprites.Add(new SceneObject("Picture", Object).Add<Sprite>());
        var sprite = sprites[used++];
        sprite.Handle = picture;
        (sprite.Scale, sprite.FlipX, sprite.FlipY) = (original.Scale, original.FlipX, original.FlipY);
        sprite.Transform.LocalPosition = original.Transform.Position - Transform.Position;
        (sprite.Transform.LocalScale, sprite.Transform.LocalAngle) = (original.Transform.WorldScale, original.Transform.Angle);
    }

    protected override void OnPhysicsStep()
    {
        if (fogViewConfigurator == null)
        {
            if (teamVision.InsideVision(Transform.Position.ToVector2(), visionBounds)) PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        var visible = fogViewConfigurator.TargetableBehaviour!.Visible;
        if (visible == null) return;
        if (!visible.IsVisible()) Show(fogViewConfigurator);
        else
        {
            wasShown = true;
            if (isShowing) Hide();
        }
    }

    private void Show(FogLastViewConfiguratorScript entity)
    {
        if (isShowing || !wasShown) return;
        isShowing = true;
        entity.UpdateValues(this);
        for (var i = 0; i < used; i++) sprites[i].Visible = true;
        fade = Tween.Value(Object, 1, RememberedAlpha, SecondsToFade, setAlpha ??= SetAlpha).Ease(Easing.QuadOut);
        SetAlpha(1);
    }

    private void Hide()
    {
        isShowing = false;
        Work.Cancel(fade);
        foreach (var sprite in sprites) sprite.Visible = false;
    }

    private void SetAlpha(float alpha)
    {
        for (var i = 0; i < used; i++) sprites[i].Alpha = alpha;
    }
}

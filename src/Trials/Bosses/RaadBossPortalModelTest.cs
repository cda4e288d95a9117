using Quellmarch.Bosses;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>A simple replacement for the portal: red while it is closed, blue while it is open, and blinking before someone comes.</summary>
public sealed class RaadBossPortalModelTest : RaadBossPortalModel
{
    private const float BlinkTime = 0.25f;

    public Sprite sprite = null!;
    public Color colorClosed = new(1, 0.33f, 0.33f);
    public Color colorOpened = new(0, 1, 1);

    private int tweenId = -1;

    public override void Spawn(Action spawnEvent)
    {
        Close();
        spawnEvent();
    }

    public override void Open() => Show(colorOpened);

    public override void Close() => Show(colorClosed);

    public override void Alert()
    {
        Work.Cancel(tweenId);
        tweenId = Tween.Value(Object, 0, 1, BlinkTime, Shine).PingPong();
    }

    public override void ShowDestroyed() => Object.SetActive(false);

    public override void PlayWrapEffect(Vector2 position) { }

    public override void PlayDeathEffect() { }

    private void Shine(float light) => sprite.Color = new Color(colorOpened.R * light, colorOpened.G * light, colorOpened.B * light);

    private void Show(Color colour)
    {
        Work.Cancel(tweenId);
        tweenId = -1;
        sprite.Color = colour;
    }
}

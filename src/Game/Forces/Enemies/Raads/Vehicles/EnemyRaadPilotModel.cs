using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The look of a Raad while he climbs into a vehicle or is thrown out of it.</summary>
public sealed class EnemyRaadPilotModel : Component
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string pilotClip = "", ejectClip = "";

    public void Hide() => animator.Sprite!.Color = default;

    public void Show() => animator.Sprite!.Color = Color.White;

    public void PlayPilot() => Play(pilotClip);

    public void PlayEject() => Play(ejectClip);

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
}

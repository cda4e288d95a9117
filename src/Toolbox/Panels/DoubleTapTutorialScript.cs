using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Shows where to double-click.</summary>
public sealed class DoubleTapTutorialScript : Component
{
    private const float ShowTime = 0.1f, HideTime = 0.2f;

    public SpriteAnimator tapFx = null!;
    [NameOf("clip")] public string clipName = "";

    public bool IsVisible { get; private set; }

    public void Show() => Show(Transform.Position.ToVector2());

    public void Show(Vector2 point)
    {
        Transform.Place(new Vector3(point, 0));
        Object.SetActive(true);
        Fade(1, ShowTime);
        tapFx.Play(SpriteCache.Instance.GetAnimation(clipName));
        IsVisible = true;
    }

    public void Hide()
    {
        Fade(0, HideTime);
        tapFx.Stop();
        IsVisible = false;
    }

    /// <summary>Returns it to its pool.</summary>
    public void Release() => PoolManager.ReturnToPoolOrDestroy(Object);

    private void Fade(float alpha, float time)
    {
        Work.Cancel(tapFx.Object);
        Tween.Alpha(tapFx.Object, alpha, time);
    }
}

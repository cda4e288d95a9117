using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Shows where to click: a mouse that clicks the same point again and again.</summary>
public sealed class TapTutorialScript : Component
{
    private const float ShowTime = 0.1f, HideTime = 0.2f, MoveTime = 0.5f;

    public SceneObject finger = null!;

    /// <summary>Flashes with each click.</summary>
    public SpriteAnimator? tapFx;
    [NameOf("clip")] public string clipName = "";

    /// <summary>How far it moves back between two clicks.</summary>
    public float moveOffset = 20;

    private Clip? clip;

    public bool IsShowing { get; private set; }

    /// <summary>If it is already visible, it stays where it is.</summary>
    public void Show(Vector2 point)
    {
        if (IsShowing) return;
        IsShowing = true;
        Transform.Place(new Vector3(point, 0));
        Object.SetActive(true);
        Fade(1, ShowTime);
        finger.Transform.LocalPosition = new Vector3(0, -moveOffset, 0);
        MoveToTouch();
    }

    public void Hide()
    {
        Fade(0, HideTime);
        if (tapFx != null) tapFx.Stop();
        IsShowing = false;
    }

    public void EnableTapFx() => SetTapFx(true);

    public void DisableTapFx() => SetTapFx(false);

    /// <summary>Returns it to its pool.</summary>
    public void Release() => PoolManager.ReturnToPoolOrDestroy(Object);

    protected override void OnCreate()
    {
        if (clipName.Length > 0) clip = SpriteCache.Instance.GetAnimation(clipName);
        Object.SetActive(false);
    }

    private void MoveToTouch() => Tween.MoveLocalY(finger, 0, MoveTime).Ease(Easing.QuadInOut).OnComplete(Tap);

    private void Tap()
    {
        if (tapFx != null && tapFx.Object.ActiveSelf && clip != null) tapFx.Play(clip);
        Tween.MoveLocalY(finger, -moveOffset, MoveTime).Ease(Easing.QuadInOut).OnComplete(MoveToTouch);
    }

    private void Fade(float alpha, float time)
    {
        Work.Cancel(finger);
        Tween.Alpha(finger, alpha, time);
        if (tapFx == null || !tapFx.Object.ActiveSelf) return;
        Work.Cancel(tapFx.Object);
        Tween.Alpha(tapFx.Object, alpha, time);
    }

    private void SetTapFx(bool active)
    {
        if (tapFx != null) tapFx.Object.SetActive(active);
    }
}

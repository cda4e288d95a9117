namespace Quellmarch.Hud;

/// <summary>Makes the title of an outcome spring open.</summary>
public class EndMessageAnimationScript : Component
{
    public Vector3 scaleStart = new(0.95f, 0.1f, 1);

    /// <summary>Seconds.</summary>
    public float time = 0.25f;

    public Easing tweenType = Easing.QuadIn;

    public virtual void PlayAnimation()
    {
        Work.Cancel(Object);
        Transform.LocalScale = scaleStart;
        Tween.Scale(Object, Vector3.One, time).From(scaleStart).Ease(tweenType).Unscaled();
    }

    protected override void OnStart() => PlayAnimation();
}

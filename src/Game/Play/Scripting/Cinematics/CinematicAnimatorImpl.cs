using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Scripting;

/// <summary>Pauses the timeline on its object.</summary>
[Requires(typeof(StateAnimator))]
public sealed class CinematicAnimatorImpl : Component, Cinematic
{
    private StateAnimator? animator;

    public void Pause() => SetSpeed(0);

    public void Resume() => SetSpeed(1);

    protected override void OnCreate() => animator = Get<StateAnimator>();

    private void SetSpeed(float speed)
    {
        if (animator != null) animator.Speed = speed;
    }
}

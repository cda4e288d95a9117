using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Menus;

/// <summary>Circles the planet: it comes into sight at the start of each round, and fades at its end.</summary>
public abstract class PlanetSpecialFloatingObjectImpl : Component
{
    private const float LastDegrees = 2; // in which it fades

    /// <summary>Turns, and the object with it.</summary>
    public Transform center = null!;

    /// <summary>Degrees a second, clockwise.</summary>
    public float angularSpeed = 1;

    /// <summary>Degrees of one round.</summary>
    public float maxRotation = 360;

    /// <summary>Seconds between two rounds.</summary>
    public Interval idleTime = new();

    /// <summary>Where it is in the first round.</summary>
    public float startAngleOffset;

    protected bool fadingOut;

    private float defaultRotation, currentAngle;
    private bool started, isFirstTime = true;

    public virtual void FadeIn() => fadingOut = false;

    public virtual void FadeOut() => fadingOut = true;

    protected override void OnCreate() => defaultRotation = center.LocalAngle;

    protected override void OnStart() => RestartWithDelay();

    protected override void OnFrame()
    {
        if (!started) return;
        Turn(angularSpeed * Time.Delta);
        currentAngle += Math.Abs(angularSpeed) * Time.Delta;
        if (!fadingOut && currentAngle >= maxRotation - LastDegrees) FadeOut();
        if (currentAngle >= maxRotation) RestartWithDelay();
    }

    private void RestartWithDelay()
    {
        started = false;
        if (!idleTime.NonZero()) Restart();
        else Work.Call(this, idleTime.Random(), Restart);
    }

    private void Restart()
    {
        center.LocalAngle = defaultRotation;
        currentAngle = isFirstTime ? Math.Max(startAngleOffset, 0) : 0;
        Turn(currentAngle * Math.Sign(angularSpeed));
        FadeIn();
        (started, isFirstTime) = (true, false);
    }

    private void Turn(float degrees) => center.LocalAngle -= degrees;
}

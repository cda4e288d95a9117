namespace Quellmarch.Menus;

/// <summary>Circles the planet. It fades in at the start of each round, and out at the end.</summary>
public abstract class PlanetSpecialFloatingObjectImpl : Component
{
    private const float LastDegrees = 2; // the part of the round in which it fades

    /// <summary>Rotates, and moves the object with it.</summary>
    public Transform center = null!;

    /// <summary>In degrees per second, clockwise.</summary>
    public float angularSpeed = 1;

    /// <summary>The length of one round in degrees.</summary>
    public float maxRotation = 360;

    /// <summary>Seconds between two rounds.</summary>
    public Interval idleTime = new();

    /// <summary>The start angle of the first round.</summary>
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

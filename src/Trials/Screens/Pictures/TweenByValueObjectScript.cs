namespace Quellmarch.Developer;

/// <summary>Two tweens that move its object at the same time, again and again: one slightly, and the other far into the distance.</summary>
internal sealed class TweenByValueObjectScript : Component
{
    private const float Seconds = 1.5f, Start = 15, Up = 16, Deep = 848;

    private readonly Accumulator acumulator = new() { total = Seconds };

    protected override void OnStart() => Move();

    protected override void OnFrame() => acumulator.CallOnFull(Time.Delta, Move);

    private void Move()
    {
        Tween.MoveY(Object, Up, Seconds).From(Start);
        Tween.MoveZ(Object, Deep, Seconds).From(Start);
    }
}

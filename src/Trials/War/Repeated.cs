using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Calls something again and again, where nobody commands and no story tells.</summary>
internal sealed class Repeated : Component
{
    public MethodReference call = null!;
    public Accumulator pause = new() { total = 9 }; // seconds

    protected override void OnPhysicsStep()
    {
        pause.Increase(Time.Delta);
        if (!pause.IsFull()) return;
        pause.Reset();
        call.Call();
    }
}

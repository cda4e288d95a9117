using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Calls a method again and again, for places without a player or a story.</summary>
internal sealed class Repeated : Component
{
    public MethodReference call = null!;
    public Accumulator pause = new() { total = 9 }; // seconds

    protected override void OnPhysicsStep()
    {
        if (pause.IsDue(Time.Delta)) call.Call();
    }
}

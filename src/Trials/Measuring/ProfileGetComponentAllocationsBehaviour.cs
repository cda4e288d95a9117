using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Looks up a component ten thousand times in each physics step. This must not allocate memory.</summary>
internal sealed class ProfileGetComponentAllocationsBehaviour : Component
{
    public const int Lookups = 10000;

    /// <summary>The number of lookups so far.</summary>
    public long Counter { get; private set; }

    protected override void OnPhysicsStep()
    {
        for (var i = 0; i < Lookups; i++)
            if (Get<Sprite>() != null) Counter++;
    }
}

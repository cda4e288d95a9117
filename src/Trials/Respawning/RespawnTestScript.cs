using Quellmarch.Engine.Content;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Counts how often its object has come back to life.</summary>
[Requires(typeof(RespawnActionScript))]
internal sealed class RespawnTestScript : Component
{
    public int Times { get; private set; }

    protected override void OnCreate() => Get<RespawnActionScript>()!.EventRespawned.Add(_ => Times++);
}

using System.Globalization;
using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>One unit that is to appear.</summary>
public sealed class WaveSpawn
{
    public string creep = "";

    /// <summary>Seconds after its wave begins.</summary>
    public float time;

    /// <summary>Among the paths of the world.</summary>
    public int pathIndex;

    /// <summary>-1 for any.</summary>
    public int subpath;

    public WaveSpawn() { }

    public WaveSpawn(string creep, float time, int subpath) => (this.creep, this.time, this.subpath) = (creep, time, subpath);

    public override string ToString() => string.Format(CultureInfo.InvariantCulture, "[WaveSpawn:{0}, {1}, {2}, {3}]", creep, time, pathIndex, subpath);
}

/// <summary>Whatever brings units into the world.</summary>
public interface IWaveSpawner : IEngineObject
{
    /// <summary>Null when no more may come.</summary>
    SceneObject? SpawnUnit(WaveSpawn spawn);
}

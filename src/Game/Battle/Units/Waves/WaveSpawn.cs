using System.Globalization;

namespace Quellmarch.Units;

/// <summary>One unit that has to appear.</summary>
public sealed class WaveSpawn
{
    public string creep = "";

    /// <summary>Seconds after the start of its wave.</summary>
    public float time;

    /// <summary>The index in the world's list of paths.</summary>
    public int pathIndex;

    /// <summary>-1 for a random one.</summary>
    public int subpath;

    public WaveSpawn() { }

    public WaveSpawn(string creep, float time, int subpath) => (this.creep, this.time, this.subpath) = (creep, time, subpath);

    public override string ToString() => string.Format(CultureInfo.InvariantCulture, "[WaveSpawn:{0}, {1}, {2}, {3}]", creep, time, pathIndex, subpath);
}

/// <summary>Anything that creates units in the world.</summary>
public interface IWaveSpawner : IEngineObject
{
    /// <summary>Null if no more units are allowed.</summary>
    SceneObject? SpawnUnit(WaveSpawn spawn);
}

using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>A destination for drivers: one of the Gyrodromes in the yard.</summary>
public sealed class GyrodromeStop
{
    public HealthBehaviour gyrodrome = null!;

    /// <summary>Lit when the next drivers go to this Gyrodrome.</summary>
    public SceneObject lamp = null!;

    /// <summary>The path from the great portal.</summary>
    public int path;

    /// <summary>The zone around its vehicles.</summary>
    public EnemiesPatrolZoneBehaviour zone = null!;

    /// <summary>The text that announces the drivers.</summary>
    [NameOf("text")] public string announcement = "";

    /// <summary>The text that says where the Gyrodrome is, because its lamp is hidden in the fog.</summary>
    [NameOf("text")] public string place = "";

    public bool Stands => gyrodrome != null && gyrodrome.IsAlive();
}

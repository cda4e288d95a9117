using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Where drivers go: one Gyrodrome of the yard.</summary>
public sealed class GyrodromeStop
{
    public HealthBehaviour gyrodrome = null!;

    /// <summary>Burns when the next drivers are for it.</summary>
    public SceneObject lamp = null!;

    /// <summary>From the great portal.</summary>
    public int path;

    /// <summary>Around its vehicles.</summary>
    public EnemiesPatrolZoneBehaviour zone = null!;

    /// <summary>Says that they come.</summary>
    [NameOf("text")] public string announcement = "";

    /// <summary>Says where it stands: its lamp is hidden in the fog.</summary>
    [NameOf("text")] public string place = "";

    public bool Stands => gyrodrome != null && gyrodrome.IsAlive();
}

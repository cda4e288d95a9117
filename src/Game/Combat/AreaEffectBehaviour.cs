using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>An effect on the ground that lasts for a while: burning floor, toxic cloud, slowing field.</summary>
public class AreaEffectBehaviour : Component, IConfigurationReceiver
{
    public readonly Accumulator duration = new();

    [NotAuthored] public AreaEffect areaEffect = new();

    /// <summary>Seconds; below 0 it never ends. Setting it starts the time anew.</summary>
    public float Duration
    {
        get => duration.total;
        set
        {
            duration.total = value;
            duration.Deplete();
        }
    }

    public virtual void OnConfiguration(Configuration configuration) =>
        ConfigurationUtils.ConfigureAreaEffect(configuration.GetConfiguration("areaEffect", null), this);
}

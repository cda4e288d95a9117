using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>One of the things that a switch turns.</summary>
public sealed class SwitchableConfig
{
    public SwitchableScript? switchable;

    /// <summary>What the switch's own team does with it; all others do the opposite.</summary>
    public bool turnOn = true;

    /// <summary>Seconds.</summary>
    public float delay;

    private PoolableReference<SwitchableScript>? switchableReference;

    /// <summary>None once it went back to its pool: it may serve elsewhere by now.</summary>
    public SwitchableScript? Switchable
    {
        get
        {
            if (switchableReference == null && switchable != null) Switchable = switchable;
            return switchableReference?.Reference;
        }
        set => switchableReference = new PoolableReference<SwitchableScript> { Reference = value };
    }

    internal SwitchableIndicator? Indicator => HasSwitchable ? Switchable!.GetIndicator() : null;

    public bool HasSwitchable => Switchable is { Exists: true } present && present.IsActiveAndEnabled;
}

namespace Quellmarch.Structures;

/// <summary>One of the objects that a switch controls.</summary>
public sealed class SwitchableConfig
{
    public SwitchableScript? switchable;

    /// <summary>The state for the switch's own team; all others get the opposite one.</summary>
    public bool turnOn = true;

    /// <summary>In seconds.</summary>
    public float delay;

    private PoolableReference<SwitchableScript>? switchableReference;

    /// <summary>Null after it has returned to its pool, because it may be used elsewhere by now.</summary>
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

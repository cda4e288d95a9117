namespace Quellmarch.Command;

/// <summary>An armed power that shows where it will strike.</summary>
public interface AimedPower : ArmedPower
{
    /// <summary>The key of the power's settings.</summary>
    string PowerKey { get; }

    bool CanInvokeOnTerrain(Vector2 place);
}

namespace Quellmarch.Combat;

/// <summary>Copies the configuration of a different modifier of the same class.</summary>
public interface IConfigurableModifier
{
    void Configure(Modifier template);
}

namespace Quellmarch.Combat;

/// <summary>Takes over how another modifier of its class is configured.</summary>
public interface IConfigurableModifier
{
    void Configure(Modifier template);
}

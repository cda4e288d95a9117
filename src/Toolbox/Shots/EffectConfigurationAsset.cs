using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

public sealed class EffectConfigurationAsset : DataAsset
{
    public ModifierEffectConfiguration effectConfiguration = new();
}

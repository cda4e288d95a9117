using Quellmarch.Combat;
using static Quellmarch.Presentation.Layer;

namespace Quellmarch.Toolbox;

public sealed class EffectConfigurationAsset : DataAsset
{
    public ModifierEffectConfiguration effectConfiguration = new();
}

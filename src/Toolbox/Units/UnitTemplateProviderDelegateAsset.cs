using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Asks several providers, one after the other.</summary>
public sealed class UnitTemplateProviderDelegateAsset : UnitTemplateProviderAsset
{
    public List<UnitTemplateProviderAsset> providers = [];

    public override Template? GetUnitTemplate(string unitName) =>
        providers.Select(provider => provider.GetUnitTemplate(unitName)).FirstOrDefault(template => template != null);
}

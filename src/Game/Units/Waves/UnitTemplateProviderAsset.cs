using System.Text.RegularExpressions;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Knows the templates of units by the names that packs give them.</summary>
public abstract class UnitTemplateProviderAsset : DataAsset
{
    /// <summary>Null for a name that it doesn't know.</summary>
    public abstract Template? GetUnitTemplate(string unitName);
}

/// <summary>Asks others, one after the other.</summary>
public sealed class UnitTemplateProviderDelegateAsset : UnitTemplateProviderAsset
{
    public List<UnitTemplateProviderAsset> providers = [];

    public override Template? GetUnitTemplate(string unitName) =>
        providers.Select(provider => provider.GetUnitTemplate(unitName)).FirstOrDefault(template => template != null);
}

/// <summary>Takes a name for that of a template. "EnemyFellwrightBlightMother" is "fellwright/blight_mother".</summary>
public sealed partial class UnitTemplateProviderFromResourcesAsset : UnitTemplateProviderAsset
{
    /// <summary>Stands before each name; with its slash.</summary>
    public string unitsFolder = "";

    public override Template? GetUnitTemplate(string unitName) => Assets.LoadTemplate(unitsFolder + GetTemplateName(unitName));

    public static string GetTemplateName(string unitName)
    {
        if (LongName().Match(unitName) is not { Success: true } name) return unitName;
        var words = name.Groups[2].Captures.Select(word => word.Value.ToLowerInvariant());
        return $"{name.Groups[1].Value.ToLowerInvariant()}/{string.Join('_', words)}";
    }

    [GeneratedRegex("^Enemy([A-Z][a-z]+)([A-Z][a-z0-9]+)+$")]
    private static partial Regex LongName();
}

using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Finds the templates of units by their names in packs.</summary>
public abstract class UnitTemplateProviderAsset : DataAsset
{
    /// <summary>Null if the name is unknown.</summary>
    public abstract Template? GetUnitTemplate(string unitName);
}

/// <summary>Derives the template's name from the unit's name: "EnemyFellwrightBlightMother" becomes "fellwright/blight_mother".</summary>
public sealed partial class UnitTemplateProviderFromResourcesAsset : UnitTemplateProviderAsset
{
    /// <summary>Added in front of each name; ends with a slash.</summary>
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

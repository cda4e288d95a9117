using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>What the player can build and deploy.</summary>
public sealed class PlayerConfigurationDataAsset : DataAsset
{
    /// <summary>Towers and whatever else is built. Their names must differ.</summary>
    public List<Template> templateActions = [];

    /// <summary>The rangers come first, and the sixth is the hero's. The others are found by their kind.</summary>
    public List<Template?> squadsTemplates = [];

    private readonly Dictionary<string, Template> templateActionsDict = [];

    public List<Template> TemplateActions => templateActions;

    public Template? GetTemplate(string name) => templateActionsDict.GetValueOrDefault(name);

    protected override void OnLoaded()
    {
        templateActionsDict.Clear();
        foreach (var template in templateActions) templateActionsDict.Add(template.Name, template);
    }
}

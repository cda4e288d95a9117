namespace Quellmarch.Settings;

/// <summary>Everything that the player can build and deploy.</summary>
public sealed class PlayerConfigurationDataAsset : DataAsset
{
    /// <summary>Towers and other structures. Their names have to be different.</summary>
    public List<Template> templateActions = [];

    /// <summary>The first one is the rangers, and the sixth is the hero's squad. The others are found by their type.</summary>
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

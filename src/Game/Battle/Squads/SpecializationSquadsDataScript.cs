using Quellmarch.Settings;

namespace Quellmarch.Squads;

/// <summary>Finds the template for each type of squad.</summary>
public sealed class SpecializationSquadsDataScript : Component
{
    public PlayerConfigurationDataAsset playerConfigData = null!;

    private readonly Dictionary<string, Template> squadsTemplatesMap = [];

    public List<Template?> SquadsTemplates => playerConfigData.squadsTemplates;

    public SquadBehaviour? GetSquadFromIndex(int index) => SquadsTemplates[index] is { } template ? template.Get<SquadBehaviour>() : null;

    public SquadBehaviour? GetSquadTemplate(SquadType squadType) =>
        SquadKind.Find(squadType) is { } kind && GetTemplateForSquadType(kind.Name) is { } template ? template.Get<SquadBehaviour>() : null;

    /// <summary>Finds the template by the name in the squad: "ArmyMarine".</summary>
    public Template? GetTemplateForSquadType(string squadType) => squadsTemplatesMap.GetValueOrDefault(squadType);

    protected override void OnCreate()
    {
        foreach (var template in SquadsTemplates)
            if (template?.Get<SquadBehaviour>() is { } squad) squadsTemplatesMap.TryAdd(squad.squadType, template!);
    }
}

using Quellmarch.Engine;
using Quellmarch.Settings;

namespace Quellmarch.Squads;

/// <summary>Finds the template of each kind of squad.</summary>
public class SpecializationSquadsDataScript : Component
{
    public PlayerConfigurationDataAsset playerConfigData = null!;

    private readonly Dictionary<string, Template> squadsTemplatesMap = [];

    public List<Template?> SquadsTemplates => playerConfigData.squadsTemplates;

    public SquadBehaviour? GetSquadFromIndex(int index) => SquadsTemplates[index] is { } template ? template.Get<SquadBehaviour>() : null;

    public SquadBehaviour? GetSquadTemplate(SquadType squadType) => GetPosition(squadType) is { } position ? GetSquadFromIndex(position) : null;

    /// <summary>By the name that the squad's template carries: "ArmyMarine".</summary>
    public Template? GetTemplateForSquadType(string squadType) => squadsTemplatesMap.GetValueOrDefault(squadType);

    protected override void OnCreate()
    {
        foreach (var template in SquadsTemplates)
            if (template?.Get<SquadBehaviour>() is var squad && squad != null) squadsTemplatesMap.TryAdd(squad.squadType, template!);
    }

    // The fifth place is the hero's, whom nobody asks for by a type.
    private static int? GetPosition(SquadType squadType) => squadType switch
    {
        SquadType.ARMY_RANGER => 0,
        SquadType.ARMY_SNIPER => 1,
        SquadType.ARMY_GUNNER => 2,
        SquadType.MECHA_FLAMEWALKER => 3,
        SquadType.MECHA_SHELLSTORM => 4,
        SquadType.MASTER_GUARDIAN => 6,
        SquadType.MASTER_CHANNELLER => 7,
        SquadType.MASTER_DIPLOMAT => 8,
        SquadType.MECHA_BRAWLER => 9,
        _ => null,
    };
}

using System.Text;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>The formations of a stage by name.</summary>
public interface SquadDefinitionsProvider
{
    /// <summary>Null if there is no formation with this name.</summary>
    SquadDefinition? GetSquadDefinition(string name);

    List<string> GetDefinitionNames();
}

/// <summary>
/// Reads them from a file: <c>{ "Wedge": [["fellwright/vilerunner", [0, 0]], ["fellwright/vilerunner", [-25, 15]]] }</c>. Mistakes
/// are reported with their line and skipped.
/// </summary>
public sealed class SquadDefinitionsJsonProvider : SquadDefinitionsProvider
{
    private readonly Dictionary<string, SquadDefinition> squadDefinitions = [];

    public SquadDefinitionsJsonProvider(string file, string text, Action<ContentProblem> report)
    {
        if (ContentReader.Read(file, Encoding.UTF8.GetBytes(text), report) is not { } root) return;
        foreach (var (name, members) in root.Members)
        {
            var units = new List<SquadUnitDefinition>();
            foreach (var member in members.Items)
            {
                if (Read(member) is { } unit) units.Add(unit);
                else report(new ContentProblem(file, member.Line, name, "", "a member is written as [\"unit\", [x, y]]"));
            }
            if (units.Count > 0) squadDefinitions[name] = new SquadDefinition([.. units]);
            else report(new ContentProblem(file, members.Line, name, "", "this formation has nobody in it"));
        }
    }

    public SquadDefinition? GetSquadDefinition(string name) => squadDefinitions.GetValueOrDefault(name);

    public List<string> GetDefinitionNames() => [.. squadDefinitions.Keys];

    private static SquadUnitDefinition? Read(ContentNode member) => member.Items switch
    {
        [{ Kind: NodeKind.Text } unit, { Kind: NodeKind.List, Items: [] }] => new SquadUnitDefinition(unit.Text, Vector2.Zero),
        [{ Kind: NodeKind.Text } unit, { Items: [{ Kind: NodeKind.Number } x, { Kind: NodeKind.Number } y] }] =>
            new SquadUnitDefinition(unit.Text, new Vector2((float)x.Number, (float)y.Number)),
        _ => null,
    };
}

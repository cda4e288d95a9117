using System.Reflection;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Compares documents with the records into which they are read: their keys must match the fields.</summary>
internal static class RecordCheck
{
    public static IEnumerable<ContentProblem> Run(ContentNode node, Type type, string place)
    {
        if (type.IsArray) return node.Kind == NodeKind.List ? node.Items.SelectMany(item => Run(item, type.GetElementType()!, place)) : [Wrong("a list")];
        if (type.IsEnum) return Enum.GetNames(type).Contains(node.Text) ? [] : [Wrong($"one of {string.Join(", ", Enum.GetNames(type))}")];
        if (type == typeof(string)) return node.Kind == NodeKind.Text ? [] : [Wrong("a text")];
        if (type == typeof(int)) return node.Kind == NodeKind.Number && node.Number % 1 == 0 && node.Number >= 0 ? [] : [Wrong("a whole number from 0")];
        if (type.Assembly == typeof(object).Assembly) return []; // notes with their own keys
        return node.Kind != NodeKind.Record ? [Wrong("a record")]
            : node.Members.SelectMany(member => type.GetField(member.Key, BindingFlags.Public | BindingFlags.Instance) is { } field
                ? Run(member.Value, field.FieldType, $"{place}.{member.Key}")
                : [member.Value.Problem(place, member.Key, "nothing reads this")]);

        ContentProblem Wrong(string expected) => new(node.File, node.Line, place, "", $"{expected} belongs here, not {node}");
    }
}

using System.Reflection;

namespace Quellmarch.Engine.Content;

/// <summary>
/// A text that names something: "clip", "sprite", "sound", "text", an "object" of the scene or a "pack" of the stage. It marks a
/// field, a list of texts, the argument of a method that content calls, or a constant by which a component looks for things. The
/// content check asks whether they exist, see <see cref="ContentNames"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class NameOfAttribute(string kind) : Attribute
{
    /// <summary>The kind of things that are looked up in the scene itself.</summary>
    public const string SceneObject = "object";

    public string Kind { get; } = kind;

    /// <summary>The marked constants of a class and its bases.</summary>
    public static IEnumerable<(string Kind, string Value)> ConstantsOf(Type type)
    {
        for (Type? t = type; t != null; t = t.BaseType)
            foreach (var field in t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.IsLiteral && field.GetRawConstantValue() is string value && field.GetCustomAttribute<NameOfAttribute>() is { } mark)
                    yield return (mark.Kind, value);
    }
}

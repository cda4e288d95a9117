using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Workshop.Meeting;

/// <summary>
/// Finds the components that the game can create: its content names them, or its code does. What only developers' content names doesn't count.
/// This comes from files and compiled methods, because no test run has time for everything that each hero can do.
/// </summary>
internal static partial class ComponentUses
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Including the base classes of what is created.</summary>
    public static HashSet<string> Find(string content, IReadOnlyCollection<Type> components)
    {
        var named = new HashSet<string>(NamedByContent(content));
        foreach (var type in GameCode.Types)
        {
            foreach (var attribute in type.GetCustomAttributesData())
                named.UnionWith(attribute.ConstructorArguments.Select(static argument => argument.Value).OfType<Type>().Select(static needed => needed.Name));
            foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All))) named.UnionWith(NamedByCode(method));
        }
        var used = new HashSet<string>();
        foreach (var component in components.Where(component => named.Contains(component.Name)))
            for (var type = component; type != null && used.Add(type.Name); type = type.BaseType) { }
        return used;
    }

    private static IEnumerable<string> NamedByContent(string content) =>
        from file in Directory.EnumerateFiles(content, "*.json", SearchOption.AllDirectories)
        where !Developers().IsMatch(Path.GetRelativePath(content, file).Replace('\\', '/'))
        from Match type in TypeName().Matches(File.ReadAllText(file))
        select type.Value;

    /// <summary>What a method adds, and the class names among its texts, with which stories are built. Looking for a component isn't enough.</summary>
    private static IEnumerable<string> NamedByCode(MethodBase method)
    {
        foreach (var (operation, token) in CompiledCode.Of(method))
            if (operation == OpCodes.Ldstr) yield return method.Module.ResolveString(token);
            else if (operation.OperandType == OperandType.InlineMethod && CompiledCode.FindMethod(method, token) is { IsGenericMethod: true } called
                && (called.Name.StartsWith("Add", StringComparison.Ordinal) || called.Name.Contains("Singleton")))
                foreach (var type in called.GetGenericArguments())
                    yield return type.Name;
    }

    [GeneratedRegex("/(developer|trials)/|^scenes/[a-z]")] // stages can share a story with a developers' scene
    private static partial Regex Developers();

    [GeneratedRegex("""(?<="type": *")\w+""")]
    private static partial Regex TypeName();
}

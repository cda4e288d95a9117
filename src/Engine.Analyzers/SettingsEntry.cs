using Microsoft.CodeAnalysis;

namespace Quellmarch.Engine.Analyzers;

/// <summary>The method through which a class receives its settings: OnConfiguration, or Configure where another component passes them on.</summary>
internal sealed class SettingsEntry
{
    public const string OnConfiguration = "OnConfiguration";

    private SettingsEntry(string name, bool isAbstract) => (Name, IsAbstract) = (name, isAbstract);

    public string Name { get; }

    public bool IsAbstract { get; }

    /// <summary>The method written in the class; null if there is none.</summary>
    public static IMethodSymbol? DeclaredBy(INamedTypeSymbol type) =>
        type.GetMembers(OnConfiguration).Concat(type.GetMembers("Configure")).OfType<IMethodSymbol>()
            .FirstOrDefault(method => method.Parameters.Length == 1 && method.Parameters[0].Type.Name == "Configuration");

    /// <summary>The nearest method of a base class, even if it is only going to be generated.</summary>
    public static SettingsEntry? InheritedBy(INamedTypeSymbol type)
    {
        if (type.BaseType is not { } parent) return null;
        if (DeclaredBy(parent) is { } method && (method.Name == OnConfiguration || method.IsVirtual || method.IsOverride || method.IsAbstract))
            return new SettingsEntry(method.Name, method.IsAbstract);
        var further = InheritedBy(parent);
        return SettingMember.DeclaredBy(parent).Any() ? new SettingsEntry(further?.Name ?? OnConfiguration, isAbstract: false) : further;
    }
}

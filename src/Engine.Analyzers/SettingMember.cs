using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Quellmarch.Engine.Analyzers;

/// <summary>A field or property marked with [Setting], and how its value is read.</summary>
internal sealed class SettingMember
{
    private const string Attribute = "SettingAttribute";

    private readonly string? otherwise;

    private SettingMember(ISymbol member, AttributeData mark)
    {
        Symbol = member;
        Target = $"this.@{member.Name}";
        Type = member is IFieldSymbol field ? field.Type : ((IPropertySymbol)member).Type;
        if (GetterOf(Type) is null && FirstFieldOf(Type) is { } first)
        {
            Target += $".@{first.Name}";
            Type = first.Type;
        }
        var arguments = mark.ConstructorArguments;
        Path = (arguments.Length > 0 ? arguments[0].Value as string ?? "" : "").Split('.');
        if (arguments.Length > 1)
            otherwise = arguments[1].ToCSharpString();
    }

    public ISymbol Symbol { get; }

    /// <summary>The keys; a question mark ends those that may be missing.</summary>
    public string[] Path { get; }

    private string Target { get; }

    private ITypeSymbol Type { get; }

    /// <summary>Whether settings can have such a value.</summary>
    public bool IsReadable => GetterOf(Type) is not null;

    /// <summary>Those that the class declares itself, in source order.</summary>
    public static IEnumerable<SettingMember> DeclaredBy(ITypeSymbol type)
    {
        foreach (var member in type.GetMembers())
            if (member is IFieldSymbol or IPropertySymbol && member.GetAttributes().FirstOrDefault(a => IsMark(a.AttributeClass)) is { } mark)
                yield return new SettingMember(member, mark);
    }

    /// <summary>The statement that reads the value from its block.</summary>
    public string ReadFrom(string block)
    {
        var key = Path[Path.Length - 1];
        var ending = otherwise is not null ? $", {otherwise}" : key.EndsWith("?") ? $", {Target}" : "";
        return $"{Target} = {block}.{GetterOf(Type)}(\"{key.TrimEnd('?')}\"{ending});";
    }

    private static bool IsMark(INamedTypeSymbol? type) =>
        type is { Name: Attribute, ContainingNamespace: { Name: "Settings", ContainingNamespace: { Name: "Quellmarch", ContainingNamespace.IsGlobalNamespace: true } } };

    private static string? GetterOf(ITypeSymbol type) => type switch
    {
        { TypeKind: TypeKind.Enum } => $"GetEnum<{type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)}>",
        { SpecialType: SpecialType.System_Single } => "GetFloat",
        { SpecialType: SpecialType.System_Int32 } => "GetInt",
        { SpecialType: SpecialType.System_Boolean } => "GetBool",
        { SpecialType: SpecialType.System_String } => "GetString",
        { Name: "Interval" or "Configuration" } when type.ContainingNamespace.ContainingNamespace?.Name == "Quellmarch" => $"Get{type.Name}",
        _ => null,
    };

    private static IFieldSymbol? FirstFieldOf(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>().FirstOrDefault(field => AuthoredFields.IsAuthored(field));
}

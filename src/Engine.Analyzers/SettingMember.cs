using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Quellmarch.Engine.Analyzers;

/// <summary>A value marked with [Setting] at its field or property, or at the class if it is inherited, and how it is read.</summary>
internal sealed class SettingMember
{
    private const string Attribute = "SettingAttribute";

    private readonly string? otherwise;

    private SettingMember(ISymbol marked, AttributeData mark)
    {
        Symbol = marked;
        Target = marked is ITypeSymbol ? "this" : $"this.@{marked.Name}";
        Type = marked as ITypeSymbol ?? TypeOf(marked);
        if (mark.NamedArguments.FirstOrDefault(static argument => argument.Key == "Into").Value.Value is string into)
            foreach (var part in into.Split('.'))
            {
                Target += $".@{part}";
                Type = Type is null ? null : MemberOf(Type, part);
            }
        if (Type is not null && GetterOf(Type) is null && FirstFieldOf(Type) is { } first)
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

    /// <summary>Null if there is no such member.</summary>
    private ITypeSymbol? Type { get; }

    /// <summary>Whether settings can have such a value.</summary>
    public bool IsReadable => GetterOf(Type) is not null;

    /// <summary>Those that the class declares itself, in source order.</summary>
    public static IEnumerable<SettingMember> DeclaredBy(ITypeSymbol type)
    {
        foreach (var marked in type.GetMembers().Where(static member => member is IFieldSymbol or IPropertySymbol).Prepend(type))
            foreach (var mark in marked.GetAttributes().Where(static attribute => IsMark(attribute.AttributeClass)))
                yield return new SettingMember(marked, mark);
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

    private static ITypeSymbol? MemberOf(ITypeSymbol type, string name)
    {
        for (var owner = type; owner is not null; owner = owner.BaseType)
            if (owner.GetMembers(name).FirstOrDefault(static member => member is IFieldSymbol or IPropertySymbol) is { } member) return TypeOf(member);
        return null;
    }

    private static ITypeSymbol TypeOf(ISymbol member) => member is IFieldSymbol field ? field.Type : ((IPropertySymbol)member).Type;

    private static string? GetterOf(ITypeSymbol? type) => type switch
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

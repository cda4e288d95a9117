using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Quellmarch.Engine.Analyzers;

/// <summary>A value marked with [Setting] at its field or property, or at the class if it is inherited, and how it is read.</summary>
internal sealed class SettingMember
{
    private const string Attribute = "SettingAttribute", Configure = "Configure";

    private readonly string? otherwise;
    private readonly bool isBlock;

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
        isBlock = ReadsBlock(Type);
        if (!isBlock && Type is not null && GetterOf(Type) is null && FirstFieldOf(Type) is { } first)
        {
            Target += $".@{first.Name}";
            Type = first.Type;
        }
        var arguments = mark.ConstructorArguments;
        Path = ((arguments.Length > 0 ? arguments[0].Value as string ?? "" : "") + (isBlock ? "." : "")).Split('.');
        if (arguments.Length > 1)
            otherwise = arguments[1].ToCSharpString();
    }

    public ISymbol Symbol { get; }

    /// <summary>The keys; a question mark ends those that may be missing. The last one is empty if the member gets the whole block.</summary>
    public string[] Path { get; }

    private string Target { get; }

    /// <summary>Null if there is no such member.</summary>
    private ITypeSymbol? Type { get; }

    /// <summary>Whether settings can have such a value. A struct that can't be changed would only read its block into a copy.</summary>
    public bool IsReadable => isBlock ? Type!.IsReferenceType || Symbol is IFieldSymbol { IsReadOnly: false } : GetterOf(Type) is not null;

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
        if (isBlock) return $"{Target}{(Type!.IsReferenceType ? "?" : "")}.{Configure}({block});";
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

    /// <summary>Whether objects of this type get their values from a block themselves, such as a damage.</summary>
    private static bool ReadsBlock(ITypeSymbol? type)
    {
        for (var owner = type; owner is { TypeKind: TypeKind.Class or TypeKind.Struct }; owner = owner.BaseType)
            if (owner.GetMembers(Configure).OfType<IMethodSymbol>().Any(static method => method.Parameters.Length == 1
                && method.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal && method.Parameters[0].Type.Name == "Configuration"))
                return true;
        return false;
    }

    private static IFieldSymbol? FirstFieldOf(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>().FirstOrDefault(field => AuthoredFields.IsAuthored(field));
}

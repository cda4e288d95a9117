using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Checks components of the content. Every class that implements this takes part: no list names them.</summary>
internal interface IComponentCheck
{
    static abstract void AddTo(ContentRules rules, CheckedContent content);

    /// <summary>Adds the rules of all these classes.</summary>
    static void AddAll(ContentRules rules, CheckedContent content)
    {
        var checks = typeof(IComponentCheck).Assembly.GetTypes().Where(static type => type.IsClass && type.IsAssignableTo(typeof(IComponentCheck)));
        foreach (var check in checks.OrderBy(static type => type.Name, StringComparer.Ordinal))
            check.GetMethod(nameof(AddTo), [typeof(ContentRules), typeof(CheckedContent)])!.Invoke(null, [rules, content]);
    }
}

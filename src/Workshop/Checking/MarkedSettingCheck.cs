using System.Reflection;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds values that are marked with <see cref="SettingAttribute"/>, but for which the entry of their object has no value.</summary>
internal sealed class MarkedSettingCheck : IComponentCheck
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, List<SettingAttribute>> marks = [];

    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<GameSettingsConfigurationScript>((script, review) =>
    {
        if (content.Settings.Find(script.configurationKey) is not { } entry) return;
        foreach (var component in script.Object.Components)
            if (component is IConfigurationReceiver)
                foreach (var mark in MarksOf(component.GetType()))
                    if (!HasValue(entry, mark))
                        review.Report($"{component.GetType().Name} needs \"{mark.Path.Replace("?", "")}\" in the settings of \"{script.configurationKey}\"", "configurationKey");
    });

    private static List<SettingAttribute> MarksOf(Type type)
    {
        if (marks.TryGetValue(type, out var known)) return known;
        var own = type.GetMembers(All).Prepend(type).SelectMany(static member => member.GetCustomAttributes<SettingAttribute>(inherit: false));
        return marks[type] = [.. type.BaseType is { } parent && parent != typeof(Component) ? MarksOf(parent) : [], .. own];
    }

    /// <summary>Also true if the value may be missing.</summary>
    private static bool HasValue(Configuration entry, SettingAttribute mark)
    {
        var keys = mark.Path.Split('.');
        Configuration? block = entry;
        foreach (var key in keys[..^1])
        {
            block = block.GetConfiguration(key.TrimEnd('?'), null);
            if (block == null) return key[^1] == '?';
        }
        return keys[^1][^1] == '?' || mark.HasDefault || block.HasValue(keys[^1]);
    }
}

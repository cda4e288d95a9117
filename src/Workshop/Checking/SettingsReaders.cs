using System.Reflection;
using System.Reflection.Emit;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Knows what the game reads from settings: the keys that its code names, and which type it asks for. This is found in the
/// compiled methods, so there is no second list to maintain.
/// </summary>
internal sealed class SettingsReaders
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly HashSet<string> words = [];
    private readonly HashSet<string> handedOn = [];
    private readonly Dictionary<string, HashSet<(MethodBase Getter, string? Asker)>> getters = [];
    private readonly Dictionary<int, (MethodBase? Method, Use Use)> called = [];

    private enum Use { None, Reads, HandsOn }

    public static SettingsReaders Game { get; } = new(typeof(Configuration).Assembly);

    private SettingsReaders(Assembly code)
    {
        foreach (var type in code.GetTypes())
        {
            foreach (var field in type.GetFields(All)) words.Add(field.Name); // some documents are read into records
            foreach (var method in type.GetMethods(All)) Read(method);
            foreach (var constructor in type.GetConstructors(All)) Read(constructor);
        }
    }

    /// <summary>Whether the code contains that word anywhere: many keys are passed on before they are read.</summary>
    public bool Names(string key) => words.Contains(key);

    /// <summary>The methods of <see cref="Configuration"/> that are called with that key; none if other code may read it too.</summary>
    /// <param name="mayAsk">Whether a class reads there. If none does, all of them count.</param>
    public IReadOnlyCollection<MethodBase> GettersOf(string key, Predicate<string>? mayAsk = null)
    {
        if (handedOn.Contains(key) || !getters.TryGetValue(key, out var all)) return [];
        var near = all.Where(call => call.Asker != null && mayAsk?.Invoke(call.Asker) == true).ToList();
        return [.. (near.Count > 0 ? near : [.. all]).Select(static call => call.Getter).Distinct()];
    }

    private void Read(MethodBase method)
    {
        var pending = new Stack<string>();
        foreach (var (operation, token) in CompiledCode.Of(method))
            if (operation == OpCodes.Ldstr)
            {
                pending.Push(method.Module.ResolveString(token));
                words.Add(pending.Peek());
            }
            else if (operation.OperandType == OperandType.InlineMethod && pending.Count > 0) Note(method, token, pending);
    }

    private void Note(MethodBase caller, int token, Stack<string> pending)
    {
        if (!called.TryGetValue(token, out var call)) called[token] = call = Resolve(caller, token);
        if (call.Use == Use.None) return;
        // If the default value is a text, it is above the key on the stack.
        if (call.Method!.GetParameters() is [.., { Name: "defaultValue" } last] && last.ParameterType == typeof(string) && pending.Count > 1) pending.Pop();
        var key = pending.Pop();
        if (call.Use == Use.HandsOn) handedOn.Add(key);
        else if (getters.TryGetValue(key, out var all)) all.Add((call.Method, caller.DeclaringType?.Name));
        else getters[key] = [(call.Method, caller.DeclaringType?.Name)];
    }

    private static (MethodBase? Method, Use Use) Resolve(MethodBase caller, int token)
    {
        if (CompiledCode.FindMethod(caller, token) is not { } method) return default;
        var isOfSettings = typeof(Configuration).IsAssignableFrom(method.DeclaringType) || method.DeclaringType == typeof(ConfigurationExtensionMethods);
        if (isOfSettings && method.Name.StartsWith("Get", StringComparison.Ordinal))
            return method.Name is nameof(Configuration.GetItemsCount) or nameof(Configuration.GetValueType) ? default : (method, Use.Reads);
        // Together with the settings, or to a local function, which can see them.
        var parameters = method.GetParameters();
        return !isOfSettings && method.Module == caller.Module && Takes(typeof(string))
            && (method.Name.Contains("g__", StringComparison.Ordinal) || Takes(typeof(Configuration))) ? (method, Use.HandsOn) : default;

        bool Takes(Type type) => Array.Exists(parameters, parameter => parameter.ParameterType == type);
    }
}

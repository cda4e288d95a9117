using System.Reflection;
using System.Reflection.Emit;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Which keys the game asks of which block of the settings. Whoever names a block asks for its keys in the same method, or in those to which
/// he gives it; also elsewhere in his class if that keeps settings. It is found in the compiled methods, as in <see cref="SettingsReaders"/>.
/// </summary>
internal sealed class SettingsBlocks
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Dictionary<MethodBase, Body> bodies = [];

    /// <summary>With those of the classes inside them, into which the compiler also puts what waits or is handed on.</summary>
    private readonly Dictionary<Type, List<MethodBase>> methods = [];
    private readonly HashSet<Type> keepers = []; // classes with settings in a field
    private readonly Dictionary<MethodBase, List<MethodBase>> overrides = [];
    private readonly Dictionary<string, Dictionary<string, HashSet<string>>> askers = []; // of blocks, by their classes
    private readonly Dictionary<string, HashSet<string>> askedOfEntries = []; // by components
    private readonly Dictionary<string, HashSet<string>> componentKeys = [];
    private readonly Dictionary<string, HashSet<string>> added = []; // components that a component brings along
    private readonly HashSet<string> none = [];

    public static SettingsBlocks Game { get; } = new(typeof(Configuration).Assembly);

    private SettingsBlocks(Assembly code)
    {
        foreach (var type in code.GetTypes())
        {
            if (type.Namespace?.StartsWith(nameof(Quellmarch), StringComparison.Ordinal) != true) continue; // made by the compiler
            var outer = Outermost(type);
            if (!methods.TryGetValue(outer, out var own)) methods[outer] = own = [];
            if (Array.Exists(type.GetFields(All), static field => IsSettings(field.FieldType))) keepers.Add(outer);
            foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All)))
            {
                bodies[method] = Read(method);
                own.Add(method);
                if (method is not MethodInfo { IsVirtual: true, IsGenericMethod: false } overriding) continue;
                var first = overriding.GetBaseDefinition();
                if (first == overriding || first.Module != method.Module) continue;
                first = (MethodInfo)AsWritten(first);
                if (!overrides.TryGetValue(first, out var others)) overrides[first] = others = [];
                others.Add(method);
            }
        }
        foreach (var type in methods.Keys) NoteKeys(type);
    }

    /// <summary>Components that it adds to its object.</summary>
    public IReadOnlySet<string> AddedBy(string component) => added.GetValueOrDefault(component) ?? none;

    /// <summary>Whether a component asks its entry itself for that key, and not a block in it.</summary>
    public bool AsksEntry(string component, string key) => askedOfEntries.GetValueOrDefault(component)?.Contains(key) == true;

    /// <summary>The classes that name a block, and for which keys they may ask it. Some add a number to its name.</summary>
    public IEnumerable<(string Class, IReadOnlySet<string> Keys)> AskersOf(string block)
    {
        var names = char.IsDigit(block[^1]) ? new[] { block, block[..^1] } : [block];
        return names.SelectMany(name => askers.GetValueOrDefault(name) ?? []).Select(static asker => (asker.Key, (IReadOnlySet<string>)asker.Value));
    }

    /// <summary>Whatever a component asks for.</summary>
    public IReadOnlySet<string> KeysOfComponent(string name) => componentKeys.GetValueOrDefault(name) ?? none;

    /// <summary>A class sees what its bases name and do.</summary>
    private void NoteKeys(Type type)
    {
        var line = new List<Type>();
        for (var at = type; at != null && methods.ContainsKey(Outermost(at)); at = at.BaseType) line.Add(Outermost(at));
        var everything = new Lazy<HashSet<string>>(() => Follow(line.SelectMany(part => methods[part])));
        if (typeof(Engine.Component).IsAssignableFrom(type))
        {
            componentKeys[type.Name] = everything.Value;
            var own = line.SelectMany(part => methods[part]).Select(method => bodies[method]).ToList();
            askedOfEntries[type.Name] = [.. own.SelectMany(static body => body.AskedOfEntry)];
            added[type.Name] = [.. own.SelectMany(static body => body.Added)];
        }
        var keeps = line.Exists(keepers.Contains);
        foreach (var method in line.SelectMany(part => methods[part]))
        {
            var body = bodies[method];
            if (body.Blocks.Count == 0) continue;
            // One that only answers a name tells another method of the class where to look.
            var seen = keeps || !body.AsksSettings && method is MethodInfo { ReturnType: var answer } && answer == typeof(string)
                ? everything.Value : Follow([method]);
            foreach (var block in body.Blocks)
            {
                if (!askers.TryGetValue(block, out var classes)) askers[block] = classes = [];
                if (!classes.TryGetValue(type.Name, out var keys)) classes[type.Name] = keys = [];
                keys.UnionWith(seen);
            }
        }
    }

    /// <summary>All words in some methods, and in those to which they hand settings.</summary>
    private HashSet<string> Follow(IEnumerable<MethodBase> start)
    {
        var words = new HashSet<string>();
        var seen = new HashSet<MethodBase>(start);
        var next = new Queue<MethodBase>(seen);
        while (next.TryDequeue(out var method))
        {
            if (!bodies.TryGetValue(method, out var body)) continue;
            words.UnionWith(body.Words);
            foreach (var receiver in body.Receivers.Concat(overrides.GetValueOrDefault(method) ?? []))
            {
                if (seen.Add(receiver)) next.Enqueue(receiver);
                var type = Outermost(receiver.DeclaringType!);
                if (!keepers.Contains(type)) continue;
                foreach (var other in methods[type])
                    if (seen.Add(other)) next.Enqueue(other);
            }
        }
        return words;
    }

    private Body Read(MethodBase method)
    {
        var body = new Body();
        var pending = new Stack<string>();
        var last = OpCodes.Nop;
        foreach (var (operation, token) in CompiledCode.Of(method))
        {
            if (operation == OpCodes.Ldstr)
            {
                pending.Push(method.Module.ResolveString(token));
                body.Words.Add(pending.Peek());
                if (last == OpCodes.Ldarg_1 && method.Name == nameof(IConfigurationReceiver.OnConfiguration)) body.AskedOfEntry.Add(pending.Peek());
            }
            else if (operation.OperandType == OperandType.InlineMethod && CompiledCode.FindMethod(method, token) is { } called) Note(called, body, pending);
            last = operation;
        }
        body.Blocks.UnionWith(pending);
        return body;
    }

    private static void Note(MethodBase called, Body body, Stack<string> pending)
    {
        var parameters = called.GetParameters();
        var isOfSettings = IsSettings(called.DeclaringType) || called.DeclaringType == typeof(ConfigurationExtensionMethods);
        body.AsksSettings |= isOfSettings;
        if (called.IsGenericMethod && called.Name.StartsWith("Add", StringComparison.Ordinal))
            body.Added.UnionWith(called.GetGenericArguments().Select(static type => type.Name));
        if (pending.Count > 0 && Array.Exists(parameters, static parameter => parameter.ParameterType == typeof(string)))
        {
            if (isOfSettings && !called.Name.StartsWith(nameof(Configuration.GetConfiguration), StringComparison.Ordinal)) pending.Pop(); // a value
            else
            {
                body.Blocks.UnionWith(pending);
                pending.Clear();
            }
        }
        if (!isOfSettings && called.Module == typeof(Configuration).Module && Array.Exists(parameters, static parameter => IsSettings(parameter.ParameterType)))
            body.Receivers.Add(AsWritten(called));
    }

    private static bool IsSettings(Type? type) => typeof(Configuration).IsAssignableFrom(type);

    private static MethodBase AsWritten(MethodBase method) => method.Module.ResolveMethod(method.MetadataToken)!;

    private static Type Outermost(Type type)
    {
        while (type.DeclaringType != null) type = type.DeclaringType;
        return type.IsGenericType ? type.GetGenericTypeDefinition() : type;
    }

    /// <summary>What a method does with settings.</summary>
    private sealed class Body
    {
        /// <summary>All texts in it.</summary>
        public HashSet<string> Words { get; } = [];

        /// <summary>Those that may name a block.</summary>
        public HashSet<string> Blocks { get; } = [];

        /// <summary>Those for which a component asks its entry.</summary>
        public HashSet<string> AskedOfEntry { get; } = [];

        /// <summary>Components that it adds to an object.</summary>
        public HashSet<string> Added { get; } = [];

        /// <summary>Methods to which it gives settings.</summary>
        public HashSet<MethodBase> Receivers { get; } = [];

        public bool AsksSettings { get; set; }
    }
}

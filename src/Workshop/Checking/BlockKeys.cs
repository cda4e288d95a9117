using System.Reflection;
using System.Reflection.Emit;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Follows blocks of the settings through the compiled game, from where they are opened to where their keys are read, and so
/// knows which keys are read from a block with a certain name.
/// </summary>
internal sealed class BlockKeys
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>A name that only templates or data know.</summary>
    private const string Elsewhere = "?";

    private static readonly IReadOnlySet<string> nothing = new HashSet<string>();

    /// <summary>What components receive: their entry, which has no name here, or a block for one of their parts.</summary>
    private static readonly object entries = (nameof(IConfigurationReceiver.OnConfiguration), 1);

    private readonly Dictionary<string, HashSet<string>> keys = [];

    /// <summary>
    /// For each parameter, field and result, the names of the blocks that it may be, or the texts. Methods that can be
    /// overridden share them by name.
    /// </summary>
    private readonly Dictionary<object, HashSet<string>> places = [];
    private readonly List<(MethodBase Method, List<Instruction> Code)> methods = [];
    private bool hasLearned, isLast;

    public static BlockKeys Game { get; } = new();

    private BlockKeys()
    {
        foreach (var type in GameCode.Types)
            foreach (var method in type.GetMembers(All).OfType<MethodBase>())
                if (CompiledCode.StepsOf(method).ToList() is { Count: > 1 } code) methods.Add((method, code));
        do
        {
            hasLearned = false;
            foreach (var (method, code) in methods) Follow(method, code);
        }
        while (hasLearned);
        isLast = true;
        foreach (var (method, code) in methods) Follow(method, code);
        methods.Clear();
    }

    /// <summary>Whether the code knows the name of a block.</summary>
    public bool Names(string block) => keys.ContainsKey(block);

    public bool Reads(string block, string key) => keys.GetValueOrDefault(block)?.Contains(key) == true;

    /// <summary>Whether a key is read from blocks whose names aren't in the code.</summary>
    public bool ReadsElsewhere(string key) => Reads(Elsewhere, key);

    /// <summary>Whether a key is read from entries, which aren't blocks in others.</summary>
    public bool ReadsFromEntries(string key) => Reads("", key);

    /// <summary>Whether the code opens all that is in a block, whatever its name.</summary>
    public bool ReadsAll(string block) => Reads(block, Elsewhere);

    private void Follow(MethodBase method, List<Instruction> code)
    {
        List<IReadOnlySet<string>>? stack = [];
        var locals = new Dictionary<int, IReadOnlySet<string>>();
        var arrivals = new Dictionary<int, List<IReadOnlySet<string>>>();
        foreach (var step in code)
        {
            if (arrivals.Remove(step.At, out var other)) stack = Join(stack, other);
            stack ??= [];
            Take(method, step, stack, locals);
            if (step.Target > step.At) arrivals[step.Target] = Join(arrivals.GetValueOrDefault(step.Target), [.. stack]);
            if (step.Operation.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = null;
        }
    }

    /// <summary>What may be on the stack where two ways meet.</summary>
    private static List<IReadOnlySet<string>> Join(List<IReadOnlySet<string>>? one, List<IReadOnlySet<string>> other) =>
        one?.Count == other.Count ? [.. one.Zip(other, static (a, b) => a.Count == 0 ? b : b.Count == 0 ? a : a.Union(b).ToHashSet())] : other;

    private void Take(MethodBase method, Instruction step, List<IReadOnlySet<string>> stack, Dictionary<int, IReadOnlySet<string>> locals)
    {
        var operation = step.Operation;
        var name = operation.Name!;
        if (operation == OpCodes.Ldstr) stack.Add(new HashSet<string> { method.Module.ResolveString(step.Operand) });
        else if (operation == OpCodes.Dup) stack.Add(stack.Count > 0 ? stack[^1] : nothing);
        else if (operation == OpCodes.Castclass || operation == OpCodes.Isinst) return;
        else if (name.StartsWith("ldarg", StringComparison.Ordinal) && !name.StartsWith("ldarga", StringComparison.Ordinal))
            stack.Add(Argument(method, NumberIn(step)));
        else if (name.StartsWith("ldloc", StringComparison.Ordinal) && !name.StartsWith("ldloca", StringComparison.Ordinal))
            stack.Add(locals.GetValueOrDefault(NumberIn(step), nothing));
        else if (name.StartsWith("stloc", StringComparison.Ordinal)) locals[NumberIn(step)] = Pop(stack);
        else if (operation.OperandType == OperandType.InlineField) TakeField(method, step, stack);
        else if (operation == OpCodes.Ret) Learn(Of(method), Pop(stack));
        else if (operation.OperandType == OperandType.InlineMethod && operation.FlowControl == FlowControl.Call)
            Call(CompiledCode.FindMethod(method, step.Operand)!, operation, stack);
        else
        {
            for (var i = CountOf(operation.StackBehaviourPop); i > 0; i--) Pop(stack);
            for (var i = CountOf(operation.StackBehaviourPush); i > 0; i--) stack.Add(nothing);
        }
    }

    private void TakeField(MethodBase method, Instruction step, List<IReadOnlySet<string>> stack)
    {
        var field = CompiledCode.FindField(method, step.Operand);
        var place = (field.Module, field.MetadataToken);
        var isStore = step.Operation == OpCodes.Stfld || step.Operation == OpCodes.Stsfld;
        if (isStore) Learn(place, Pop(stack));
        if (step.Operation.StackBehaviourPop != StackBehaviour.Pop0 && step.Operation != OpCodes.Stsfld) Pop(stack); // the object
        if (!isStore) stack.Add(step.Operation == OpCodes.Ldfld || step.Operation == OpCodes.Ldsfld ? places.GetValueOrDefault(place) ?? nothing : nothing);
    }

    private void Call(MethodBase called, OpCode operation, List<IReadOnlySet<string>> stack)
    {
        var arguments = new IReadOnlySet<string>[called.GetParameters().Length + (called.IsStatic || operation == OpCodes.Newobj ? 0 : 1)];
        for (var i = arguments.Length - 1; i >= 0; i--) arguments[i] = Pop(stack);
        var answer = nothing;
        if (IsSettings(called.DeclaringType) || called.DeclaringType == typeof(ConfigurationExtensionMethods)) answer = Ask(called, arguments);
        else if (GameCode.Has(called))
        {
            var shift = called.IsStatic || operation == OpCodes.Newobj ? 0 : 1;
            for (var i = shift; i < arguments.Length; i++) Learn(PlaceOf(called, i - shift, operation == OpCodes.Callvirt), arguments[i]);
            answer = places.GetValueOrDefault(Of(called)) ?? nothing;
        }
        if (operation == OpCodes.Newobj || called is MethodInfo { ReturnType: var type } && type != typeof(void)) stack.Add(answer);
    }

    private IReadOnlySet<string> Ask(MethodBase called, IReadOnlySet<string>[] arguments)
    {
        if (called.Name == nameof(Configuration.GetKeys)) Note(arguments[0], [Elsewhere]);
        if (arguments.Length < 2 || !called.Name.StartsWith("Get", StringComparison.Ordinal) && called.Name != nameof(Configuration.HasValue)) return nothing;
        var asked = arguments[1].Count > 0 || !isLast ? arguments[1] : new HashSet<string> { Elsewhere };
        Note(arguments[0], asked.Select(static path => path[(path.LastIndexOf('.') + 1)..]));
        if (!called.Name.StartsWith(nameof(Configuration.GetConfiguration), StringComparison.Ordinal)) return nothing;
        return asked.Count == 0 ? new HashSet<string> { Elsewhere } : asked.Select(static path => path[(path.LastIndexOf('.') + 1)..]).ToHashSet();
    }

    private void Note(IReadOnlySet<string> blocks, IEnumerable<string> asked)
    {
        foreach (var block in blocks.Count > 0 || !isLast ? blocks : new HashSet<string> { Elsewhere })
        {
            if (!keys.TryGetValue(block, out var known)) keys[block] = known = [];
            known.UnionWith(asked);
        }
    }

    private void Learn(object place, IReadOnlySet<string> names)
    {
        if (place.Equals(entries)) names = names.Where(static name => name != Elsewhere).Append("").ToHashSet(); // the names of entries don't matter
        if (names.Count == 0) return;
        if (!places.TryGetValue(place, out var known)) places[place] = known = [];
        var before = known.Count;
        known.UnionWith(names);
        hasLearned |= known.Count > before;
    }

    private IReadOnlySet<string> Argument(MethodBase method, int number)
    {
        if (!method.IsStatic && number-- == 0) return nothing;
        var own = places.GetValueOrDefault(PlaceOf(method, number, isVirtual: false)) ?? nothing;
        var shared = method.IsVirtual ? places.GetValueOrDefault(PlaceOf(method, number, isVirtual: true)) ?? nothing : nothing;
        return own.Count == 0 ? shared : shared.Count == 0 ? own : own.Union(shared).ToHashSet();
    }

    private static object PlaceOf(MethodBase method, int parameter, bool isVirtual) =>
        isVirtual && method.IsVirtual ? (method.Name[(method.Name.LastIndexOf('.') + 1)..], parameter + 1) : (method.Module, method.MetadataToken, parameter);

    /// <summary>The place of its result.</summary>
    private static object Of(MethodBase method) => method.IsVirtual ? (method.Name, 0) : (method.Module, method.MetadataToken, -1);

    private static IReadOnlySet<string> Pop(List<IReadOnlySet<string>> stack)
    {
        if (stack.Count == 0) return nothing;
        var last = stack[^1];
        stack.RemoveAt(stack.Count - 1);
        return last;
    }

    private static bool IsSettings(Type? type) => typeof(Configuration).IsAssignableFrom(type);

    /// <summary>For ldarg.2 and ldarg.s 2, it is 2.</summary>
    private static int NumberIn(Instruction step) => char.IsDigit(step.Operation.Name![^1]) ? step.Operation.Name[^1] - '0' : step.Operand;

    /// <summary>Popi_popi takes two values.</summary>
    private static int CountOf(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 or StackBehaviour.Varpop or StackBehaviour.Varpush ? 0
            : behaviour.ToString().Count(static letter => letter == '_') + 1;
}

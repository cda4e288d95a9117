using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quellmarch.Engine.Content;

/// <summary>
/// A method of a component class, ready to be called on any component of that class. It is shared by everything that names it. A property
/// counts as two methods: one reads it, and one sets it to its argument.
/// </summary>
internal abstract class BoundMethod(string name) : IAsset
{
    private static readonly Dictionary<MethodInfo, BoundMethod> byMethod = [];

    public string Name { get; } = name;

    public abstract bool Call(Component target, MethodReference with);

    /// <summary>
    /// What content can mean by a name: the methods or the property of the class or, if there are none, the methods that static classes add
    /// to it.
    /// </summary>
    public static MethodInfo[] Find(Type component, string name, bool takesArgument)
    {
        var property = (takesArgument ? "set_" : "get_") + name;
        MethodInfo[] own = [.. component.GetMethods().Where(m => m.Name == name || m.Name == property)];
        return own.Length > 0 ? own : [.. FindAdded(component, name)];
    }

    /// <summary>Without the component itself.</summary>
    public static ParameterInfo[] ArgumentsOf(MethodInfo method) => IsAdded(method) ? method.GetParameters()[1..] : method.GetParameters();

    /// <summary>Null if content can't call such a method.</summary>
    public static BoundMethod? Of(MethodInfo method)
    {
        if (byMethod.TryGetValue(method, out var known)) return known;
        var arguments = ArgumentsOf(method);
        if (method.ReturnType != typeof(void) && method.ReturnType != typeof(bool) || arguments.Length > 1 || method.IsGenericMethod) return null;
        var argument = arguments.Length == 0 ? typeof(bool) : arguments[0].ParameterType;
        if (ArgumentOf(argument) == null) return null;
        var type = typeof(Bound<,>).MakeGenericType(IsAdded(method) ? method.GetParameters()[0].ParameterType : method.DeclaringType!, argument);
        return byMethod[method] = (BoundMethod)Activator.CreateInstance(type, method, arguments.Length == 1)!;
    }

    private static bool IsAdded(MethodInfo method) => method.IsDefined(typeof(ExtensionAttribute), inherit: false);

    private static IEnumerable<MethodInfo> FindAdded(Type component, string name)
    {
        for (var type = component; type != typeof(Component); type = type.BaseType!)
            foreach (var helper in type.Assembly.GetTypes())
                if (helper.IsDefined(typeof(ExtensionAttribute), inherit: false))
                    foreach (var method in helper.GetMethods())
                        if (method.Name == name && IsAdded(method) && method.GetParameters()[0].ParameterType == type) yield return method;
    }

    /// <summary>How a reference stores an argument of that type.</summary>
    private static Func<MethodReference, object?>? ArgumentOf(Type type) =>
        type == typeof(int) || type == typeof(float) || type == typeof(bool) ? r => r.Number
        : type == typeof(string) ? r => r.Text
        : typeof(IEngineObject).IsAssignableFrom(type) ? r => r.Subject : null;

    private sealed class Bound<T, TArgument> : BoundMethod where T : Component
    {
        private readonly Action<T>? act;
        private readonly Func<T, bool>? ask;
        private readonly Action<T, TArgument>? actWith;
        private readonly Func<T, TArgument, bool>? askWith;

        public Bound(MethodInfo method, bool takesArgument) : base(method.IsSpecialName ? method.Name["get_".Length..] : method.Name)
        {
            var answers = method.ReturnType == typeof(bool);
            if (method.IsStatic && !IsAdded(method)) // it doesn't need the component
            {
                if (takesArgument && answers) askWith = Ignore(method.CreateDelegate<Func<TArgument, bool>>());
                else if (takesArgument) actWith = Ignore(method.CreateDelegate<Action<TArgument>>());
                else if (answers) ask = Ignore(method.CreateDelegate<Func<bool>>());
                else act = Ignore(method.CreateDelegate<Action>());
            }
            else if (takesArgument && answers) askWith = method.CreateDelegate<Func<T, TArgument, bool>>();
            else if (takesArgument) actWith = method.CreateDelegate<Action<T, TArgument>>();
            else if (answers) ask = method.CreateDelegate<Func<T, bool>>();
            else act = method.CreateDelegate<Action<T>>();
        }

        public override bool Call(Component target, MethodReference with)
        {
            var component = (T)target;
            if (ask != null) return ask(component);
            if (askWith != null) return askWith(component, Argument(with));
            if (act != null) act(component);
            else actWith!(component, Argument(with));
            return true;
        }

        private static Func<T, TArgument, bool> Ignore(Func<TArgument, bool> call) => (_, argument) => call(argument);
        private static Action<T, TArgument> Ignore(Action<TArgument> call) => (_, argument) => call(argument);
        private static Func<T, bool> Ignore(Func<bool> call) => _ => call();
        private static Action<T> Ignore(Action call) => _ => call();

        // The compiler keeps only the branch for the actual type, so numbers aren't boxed.
        private static TArgument Argument(MethodReference with)
        {
            if (typeof(TArgument) == typeof(int)) return (TArgument)(object)(int)with.Number;
            if (typeof(TArgument) == typeof(float)) return (TArgument)(object)with.Number;
            if (typeof(TArgument) == typeof(bool)) return (TArgument)(object)(with.Number != 0);
            return typeof(TArgument) == typeof(string) ? (TArgument)(object)with.Text : (TArgument)(object)with.Subject!;
        }
    }
}

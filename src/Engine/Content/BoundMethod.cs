using System.Reflection;

namespace Quellmarch.Engine.Content;

/// <summary>A method of a component class, ready to be called on any component of that class. It is shared by everything that names it.</summary>
internal abstract class BoundMethod(string name) : IAsset
{
    private static readonly Dictionary<MethodInfo, BoundMethod> Known = [];

    public string Name { get; } = name;

    public abstract bool Call(Component target, MethodReference with);

    /// <summary>Null if content can't call such a method.</summary>
    public static BoundMethod? Of(MethodInfo method)
    {
        if (Known.TryGetValue(method, out var known)) return known;
        var parameters = method.GetParameters();
        if (method.ReturnType != typeof(void) && method.ReturnType != typeof(bool) || parameters.Length > 1) return null;
        var argument = parameters.Length == 0 ? typeof(bool) : parameters[0].ParameterType;
        if (ArgumentOf(argument) == null) return null;
        var type = typeof(Bound<,>).MakeGenericType(method.DeclaringType!, argument);
        return Known[method] = (BoundMethod)Activator.CreateInstance(type, method, parameters.Length == 1)!;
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

        public Bound(MethodInfo method, bool takesArgument) : base(method.Name)
        {
            var answers = method.ReturnType == typeof(bool);
            if (takesArgument && answers) askWith = method.CreateDelegate<Func<T, TArgument, bool>>();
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

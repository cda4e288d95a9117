/*
 * Builds a Copier for a type from its fields, found by reflection. The field list is worked out
 * once in For and captured by the copy delegate, which then passes field after field through
 * CopyValue. That method shares, maps or duplicates a value by its kind, and calls itself for
 * elements and other copiers for nested records.
 */
using System.Collections;
using System.Reflection;

namespace Quellmarch.Engine;

/// <summary>The slow way to copy authored fields, for classes without a generated copier.</summary>
internal static class ReflectionCopier
{
    public static Copier For(Type type)
    {
        var fields = FieldsOf(type).ToArray();
        return new Copier(() => Activator.CreateInstance(type, nonPublic: true)!, (from, to, map) =>
        {
            foreach (var f in fields) f.SetValue(to, CopyValue(f.GetValue(from), f.GetValue(to), map));
        });
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        // Climbs the base classes one by one, because GetFields on a derived type leaves out
        // private fields of its bases. The engine's own base classes end the climb, so their
        // fields aren't copied.
        for (; type != null && type != typeof(object) && type != typeof(Component) && type != typeof(DataAsset); type = type.BaseType)
            foreach (var f in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (IsAuthored(f)) yield return f;
    }

    private static bool IsAuthored(FieldInfo f)
    {
        if (f.IsDefined(typeof(NotAuthoredAttribute))) return false;
        if (!f.IsPublic && !f.IsDefined(typeof(AuthoredAttribute))) return false;
        var t = f.FieldType;
        if (typeof(Delegate).IsAssignableFrom(t) || typeof(IDictionary).IsAssignableFrom(t)) return false;
        if (t.BaseType is { IsGenericType: true } b && b.GetGenericTypeDefinition() == typeof(HandlerList<>)) return false;
        // Readonly numbers and strings keep what the new object's constructor gave them.
        return !f.IsInitOnly || t.IsClass && t != typeof(string);
    }

    private static object? CopyValue(object? value, object? existing, CopyMap map)
    {
        switch (value)
        {
            case null or string or IAsset or ValueType: return value;
            case IEngineObject: return map.Map(value);
            // Must come before IList, which arrays also implement: Add throws on an array. Clone
            // is shallow, so the elements are then replaced by their own copies.
            case Array array:
                var copied = (Array)array.Clone();
                for (var i = 0; i < copied.Length; i++) copied.SetValue(CopyValue(copied.GetValue(i), null, map), i);
                return copied;
            case IList list:
                var target = existing as IList ?? (IList)Activator.CreateInstance(value.GetType())!;
                // A list made by the constructor may already hold items, which would otherwise
                // precede the copied ones.
                target.Clear();
                foreach (var item in list) target.Add(CopyValue(item, null, map));
                return target;
        }
        var copier = Copiers.Of(value.GetType());
        // Reuses the object already in the field only if its type matches exactly; a subclass
        // instance needs a fresh record with its own fields.
        var record = existing != null && existing.GetType() == value.GetType() ? existing : copier.Make();
        copier.Copy(value, record, map);
        return record;
    }
}

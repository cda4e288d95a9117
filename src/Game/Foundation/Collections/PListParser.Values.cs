/*
 * Holds a property list as a tree in which a dictionary maps keys to values and a value wraps a
 * text, a further dictionary or null. Numbers are parsed from the text on each access. For
 * ToString the two Dump methods call each other down the tree.
 */
using System.Globalization;
using System.Text;

namespace Quellmarch.Foundation;

public sealed partial class PListParser
{
    /// <summary>A dictionary of a property list. Its keys keep the order of the document.</summary>
    public sealed class PListDict
    {
        private readonly Dictionary<string, PListValue> data = [];

        /// <summary>
        /// Reading a missing key throws KeyNotFoundException; writing an existing one replaces its
        /// value.
        /// </summary>
        public PListValue this[string key]
        {
            get => data[key];
            set => data[key] = value;
        }

        /// <summary>
        /// The live dictionary, not a copy, so a caller's changes show up here.
        /// </summary>
        public Dictionary<string, PListValue> AsDictionary => data;

        public bool ContainsKey(string key) => data.ContainsKey(key);

        public bool TryGetValue(string key, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out PListValue value) =>
            data.TryGetValue(key, out value);

        public override string ToString()
        {
            var text = new StringBuilder();
            Dump(text, 0);
            return text.ToString();
        }

        internal void Dump(StringBuilder text, int indent)
        {
            text.AppendLine("{");
            foreach (var (key, value) in data)
            {
                text.Append('\t', indent + 1).Append(key).Append(" = ");
                value.Dump(text, indent + 2);
            }
            // A nested dictionary receives its key's tabs plus one, so a key at 1 tab passes 2 and
            // the brace lands at 1, under the key. The root passes 0, and Append would throw on
            // -1.
            text.Append('\t', Math.Max(0, indent - 1)).AppendLine("}");
        }
    }

    /// <summary>A text, a dictionary, or nothing if the element was empty.</summary>
    public sealed class PListValue
    {
        private readonly object? value;

        public PListValue(string text) => value = text.Length == 0 ? null : text;

        public PListValue(PListDict dict) => value = dict;

        public string? StringValue => value as string;
        public PListDict? DictValue => value as PListDict;
        public int IntValue => int.Parse(Text, CultureInfo.InvariantCulture);
        /// <summary>
        /// The invariant culture takes a comma as a group separator: "1.5" gives 1.5, but "1,5"
        /// gives 15.
        /// </summary>
        public float FloatValue => float.Parse(Text, CultureInfo.InvariantCulture);

        private string Text => StringValue ?? throw new FormatException("A number was expected, but the value is "
            + (value is null ? "empty." : "a dictionary."));

        internal void Dump(StringBuilder text, int indent)
        {
            if (DictValue is { } dict)
                dict.Dump(text, indent);
            else
                text.AppendLine(StringValue);
        }
    }
}

using System.IO;
using System.Xml;

namespace Quellmarch.Foundation;

/// <summary>
/// Reads the property lists that describe sprite sheets and clips: nested dictionaries of texts, integers and floats. Every value
/// stays text until its number is needed.
/// </summary>
public sealed partial class PListParser
{
    private const string PLIST_KEY = "plist";
    private const string DICT_KEY = "dict";
    private const string KEY_KEY = "key";
    private const string STRING_KEY = "string";
    private const string INTEGER_KEY = "integer";
    private const string FLOAT_KEY = "float";

    private string currentValue = "";
    private readonly List<string> keys = ["DUMMY"];
    private readonly List<PListDict> values = [];

    public PListParser(string text)
    {
        // Lists often begin with a document type that names a web address; it is never fetched.
        var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null, IgnoreComments = true };
        using var reader = XmlReader.Create(new StringReader(text), settings);
        reader.Read();
        while (!reader.EOF)
            Read(reader);
    }

    /// <summary>The outermost dictionary, or null if the text has none.</summary>
    public PListDict? GetPList() => values.Count > 0 ? values[0] : null;

    private void Read(XmlReader reader)
    {
        switch (reader.NodeType)
        {
            case XmlNodeType.Element when !IsKnown(reader.LocalName):
                SkipElement(reader);
                return; // skipping already moved on
            case XmlNodeType.Element:
                OnStartElement(reader.LocalName);
                if (reader.IsEmptyElement)
                    OnEndElement(reader.LocalName);
                break;
            case XmlNodeType.EndElement:
                OnEndElement(reader.LocalName);
                break;
            case XmlNodeType.Text or XmlNodeType.CDATA:
                currentValue += reader.Value;
                break;
        }
        reader.Read();
    }

    private static bool IsKnown(string name) =>
        name is PLIST_KEY or DICT_KEY or KEY_KEY or STRING_KEY or INTEGER_KEY or FLOAT_KEY;

    /// <summary>Skips an element together with its key, so that the following entries keep their own.</summary>
    private void SkipElement(XmlReader reader)
    {
        Log.Warning("PListParser: Found unhandled key: " + reader.LocalName);
        if (keys.Count > 1)
            keys.RemoveAt(keys.Count - 1);
        reader.Skip();
    }

    private void OnStartElement(string name)
    {
        currentValue = "";
        if (name == DICT_KEY)
            values.Add(new PListDict());
    }

    private void OnEndElement(string name)
    {
        switch (name)
        {
            case KEY_KEY:
                keys.Add(currentValue);
                break;
            case DICT_KEY when values.Count > 1:
                var closed = values[^1];
                values.RemoveAt(values.Count - 1);
                Store(new PListValue(closed));
                break;
            case STRING_KEY or INTEGER_KEY or FLOAT_KEY:
                Store(new PListValue(currentValue));
                break;
        }
        currentValue = "";
    }

    private void Store(PListValue value)
    {
        if (values.Count == 0 || keys.Count == 0) throw new FormatException("PListParser: Found a value outside of every dictionary.");
        values[^1][keys[^1]] = value;
        keys.RemoveAt(keys.Count - 1);
    }
}

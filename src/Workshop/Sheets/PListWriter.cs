using System.Globalization;
using System.Text;
using System.Xml;

namespace Quellmarch.Workshop.Sheets;

/// <summary>Writes property lists in the form that the game reads.</summary>
internal sealed class PListWriter : IDisposable
{
    private readonly StringBuilder text = new();
    private readonly XmlWriter writer;

    public PListWriter()
    {
        writer = XmlWriter.Create(text, new XmlWriterSettings { Indent = true, OmitXmlDeclaration = true });
        writer.WriteStartElement("plist");
        writer.WriteStartElement("dict");
    }

    public void Dict(string key, Action fill)
    {
        writer.WriteElementString("key", key);
        writer.WriteStartElement("dict");
        fill();
        writer.WriteEndElement();
    }

    /// <summary>Paths of the lists that are read before this one.</summary>
    public void Includes(IEnumerable<string> paths) => Dict("includes", () =>
    {
        foreach (var path in paths) Text(path, "");
    });

    public void Text(string key, string value) => Scalar(key, "string", value);
    public void Number(string key, int value) => Scalar(key, "integer", value.ToString(CultureInfo.InvariantCulture));
    public void Number(string key, float value) => Scalar(key, "float", value.ToString(CultureInfo.InvariantCulture));

    public string Finish()
    {
        writer.WriteEndElement();
        writer.WriteEndElement();
        writer.Flush();
        return text.Append('\n').ToString();
    }

    public void Dispose() => writer.Dispose();

    private void Scalar(string key, string kind, string value)
    {
        writer.WriteElementString("key", key);
        writer.WriteElementString(kind, value);
    }
}

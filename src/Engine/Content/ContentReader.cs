using System.Text.Json;

namespace Quellmarch.Engine.Content;

/// <summary>Reads JSON with comments and trailing commas into nodes that know their lines.</summary>
public ref struct ContentReader
{
    private static readonly JsonReaderOptions options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly string file;
    private readonly ReadOnlySpan<byte> bytes;
    private readonly Action<ContentProblem> report;
    private Utf8JsonReader json;
    private int line = 1;
    private int counted; // bytes whose line breaks have been counted

    private ContentReader(string file, ReadOnlySpan<byte> bytes, Action<ContentProblem> report)
    {
        this.file = file;
        this.bytes = bytes;
        this.report = report;
        json = new Utf8JsonReader(bytes, options);
    }

    /// <summary>Null if the text isn't valid JSON, which is reported.</summary>
    public static ContentNode? Read(string file, ReadOnlySpan<byte> bytes, Action<ContentProblem> report)
    {
        if (bytes.StartsWith((ReadOnlySpan<byte>)[0xEF, 0xBB, 0xBF])) bytes = bytes[3..];
        try
        {
            var reader = new ContentReader(file, bytes, report);
            reader.json.Read();
            var node = reader.Value();
            reader.json.Read(); // reports anything that follows the value
            return node;
        }
        catch (JsonException e)
        {
            var message = e.Message.Split(" LineNumber:")[0];
            report(new ContentProblem(file, (int)(e.LineNumber ?? 0) + 1, "", "", message));
        }
        catch (InvalidOperationException e) // a text that isn't UTF-8
        {
            report(new ContentProblem(file, 0, "", "", e.Message));
        }
        return null;
    }

    private ContentNode Value()
    {
        var at = Line();
        switch (json.TokenType)
        {
            case JsonTokenType.True or JsonTokenType.False:
                return new ContentNode(file, at, NodeKind.Flag) { Flag = json.GetBoolean() };
            case JsonTokenType.Number:
                return new ContentNode(file, at, NodeKind.Number) { Number = json.GetDouble() };
            case JsonTokenType.String:
                return new ContentNode(file, at, NodeKind.Text) { Text = json.GetString()! };
            case JsonTokenType.StartArray:
                var list = new ContentNode(file, at, NodeKind.List);
                while (json.Read() && json.TokenType != JsonTokenType.EndArray) list.Items.Add(Value());
                return list;
            case JsonTokenType.StartObject:
                var record = new ContentNode(file, at, NodeKind.Record);
                while (json.Read() && json.TokenType != JsonTokenType.EndObject) Member(record);
                return record;
            default:
                return new ContentNode(file, at, NodeKind.Nothing);
        }
    }

    private void Member(ContentNode record)
    {
        var key = json.GetString()!;
        var at = Line();
        json.Read();
        var value = Value();
        if (record[key] == null) record.Members.Add((key, value));
        else report(new ContentProblem(file, at, "", key, "this key stands here twice"));
    }

    private int Line()
    {
        var start = (int)json.TokenStartIndex;
        line += bytes[counted..start].Count((byte)'\n');
        counted = start;
        return line;
    }
}

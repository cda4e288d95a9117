namespace Quellmarch.Game.Tests.Foundation;

public sealed class PListParserTests : IDisposable
{
    private readonly List<string> warnings = [];

    public PListParserTests() => Log.Written.Add(Hear);

    public void Dispose() => Log.Written.Remove(Hear);

    [Fact]
    public void Dictionaries_nest_and_scalars_convert_on_demand()
    {
        var list = Read("<key>a</key><string>x &amp; y</string><key>b</key><dict><key>c</key><integer>3</integer><key>f</key><float>1.5</float></dict><key>a2</key><string/><key>a</key><string>z</string>");

        Assert.Equal(["a", "b", "a2"], list.AsDictionary.Keys);
        Assert.Empty(warnings);
        Assert.Equal("z", list["a"].StringValue);
        var b = list["b"].DictValue!;
        Assert.Equal((3, "3", 1.5f), (b["c"].IntValue, b["c"].StringValue, b["f"].FloatValue));
        Assert.Null(list["a2"].StringValue);
        Assert.Throws<FormatException>(() => list["b"].IntValue);
        Assert.Equal("{\n\ta = z\n\tb = {\n\t\t\tc = 3\n\t\t\tf = 1.5\n\t}\n\ta2 = \n}\n".ReplaceLineEndings(), list.ToString());
    }

    [Fact]
    public void An_unsupported_value_takes_its_own_key_along_and_no_other()
    {
        var list = Read("<key>flag</key><true/><key>more</key><array><string>lost</string><dict/></array><key>kept</key><string>x</string><key>inner</key><dict><key>r</key><real>2</real></dict><key>last</key><string>y</string>");

        Assert.Equal(["kept", "inner", "last"], list.AsDictionary.Keys);
        Assert.Equal(["true", "array", "real"], warnings.Select(w => w.Replace("PListParser: Found unhandled key: ", "")));
        Assert.Equal("x", list["kept"].StringValue);
        Assert.Empty(list["inner"].DictValue!.AsDictionary);
    }

    [Fact]
    public void A_text_without_a_dictionary_gives_none()
    {
        Assert.Null(new PListParser("<plist version=\"1.0\"/>").GetPList());
        Assert.ThrowsAny<Exception>(() => new PListParser("<plist><string>alone</string></plist>"));
        Assert.ThrowsAny<Exception>(() => new PListParser("<plist><dict>"));
    }

    private void Hear(LogEntry entry) => warnings.Add(entry.Message);

    private static PListParser.PListDict Read(string entries) => new PListParser(
        "<?xml version=\"1.0\"?><!DOCTYPE plist PUBLIC \"-//X//DTD PLIST 1.0//EN\" \"http://example.invalid/list.dtd\"><plist version=\"1.0\"><dict>"
        + entries + "</dict></plist>").GetPList()!;
}

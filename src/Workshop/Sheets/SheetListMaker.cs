namespace Quellmarch.Workshop.Sheets;

/// <summary>Writes the list that tells a scene which sheets to load.</summary>
public static class SheetListMaker
{
    public static string Make(IEnumerable<string> sheets, params IEnumerable<string> includes)
    {
        using var list = new PListWriter();
        list.Includes(includes);
        list.Dict("spritesheets", () =>
        {
            foreach (var sheet in sheets)
                list.Text(sheet, "");
        });
        return list.Finish();
    }
}

using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>The board beside the lanes. For each attack, it shows the settings and the actual results.</summary>
internal sealed class FiringRange : Component
{
    public const float NameColumn = 960;
    public const float ExpectedColumn = 1240;
    public const float MeasuredColumn = 1390;

    public Rect board;

    protected override void OnCreate()
    {
        var canvas = Widgets.Canvas("Board");
        canvas.Mode = CanvasMode.World;
        canvas.Rect.SizeDelta = board.Size;
        canvas.Transform.Position = new Vector3(board.Center, -100);
        Widgets.Panel(canvas, "", 0, 0, board.Width, board.Height);
        AddTitle(NameColumn, "Damage and reload", TextAlign.Left);
        AddTitle(ExpectedColumn, "settings", TextAlign.Center);
        AddTitle(MeasuredColumn, "measured", TextAlign.Center);
    }

    private void AddTitle(float x, string text, TextAlign align)
    {
        var title = new SceneObject("Title", Object).Add<TextMesh>();
        (title.Text, title.Color) = (text, Color.FromHex(0x8FC7FF));
        title.Style = new TextStyle { Size = 17, Outline = 1.5f, Align = align, Wraps = false };
        title.Transform.Position = new Vector3(x, board.Top - 24, -200);
    }
}

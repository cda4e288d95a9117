using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>Shows one tool of the toolbox with its name below, and begins anew every few seconds.</summary>
internal sealed class ToolStand : Component
{
    private static readonly TextStyle nameStyle = new() { Size = 7.5f, Outline = 1, Wraps = false };
    private static readonly TextStyle answerStyle = new() { Size = 9, Outline = 1, Wraps = false };

    private readonly Accumulator again = new();
    private Template? exhibit;
    private Action<SceneObject>? use;
    private Func<string>? tell;
    private TextMesh answer = null!;
    private SceneObject? round;

    /// <param name="exhibit">The object with the tool. Each round has a new copy of it.</param>
    /// <param name="use">What a scene would do with the copy.</param>
    /// <param name="tell">The result of a tool that can't be seen.</param>
    public void Configure(string name, Template? exhibit, Action<SceneObject>? use, Func<string>? tell, float seconds)
    {
        (this.exhibit, this.use, this.tell, again.total) = (exhibit, use, tell, seconds);
        Write(name, nameStyle, -11);
        answer = Write("", answerStyle, 6);
        Begin();
    }

    protected override void OnFrame()
    {
        if (again.total <= 0) return;
        if (again.IsDue(Time.Delta)) Begin();
    }

    private void Begin()
    {
        if (tell != null) answer.Text = tell();
        if (exhibit == null) return;
        if (round != null) round.Destroy();
        round = new SceneObject("Round", Object); // some tools replace their own object
        var shown = exhibit.Instantiate(round);
        use?.Invoke(shown);
    }

    private TextMesh Write(string text, TextStyle style, float height)
    {
        var sign = new SceneObject("Sign", Object).Add<TextMesh>();
        (sign.Text, sign.Style) = (text, style);
        sign.Transform.LocalPosition = new Vector3(0, height, -200);
        return sign;
    }
}

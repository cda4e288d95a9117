using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Decides how much of a label's text is visible.</summary>
internal interface FractionTextController : IEngineObject
{
    /// <summary>Sets a new text, and returns the part that is currently visible.</summary>
    string UpdateText(string text);
}

/// <summary>A label's text of which only a part may be visible.</summary>
[Requires(typeof(Label))]
internal sealed class FractionText : Component
{
    private FractionTextController? controller;

    /// <summary>Setting it sets the whole text, but getting it only returns the visible part.</summary>
    public string Text
    {
        get => Get<Label>()!.Text;
        set => Get<Label>()!.Text = Exists(controller) ? controller.UpdateText(value) : value;
    }

    protected override void OnCreate() => controller = Get<FractionTextController>();
}

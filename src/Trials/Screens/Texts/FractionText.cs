using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Says how much of a label's text is seen.</summary>
internal interface FractionTextController : IEngineObject
{
    /// <summary>Takes a new text, and answers what is seen of it now.</summary>
    string UpdateText(string text);
}

/// <summary>A label's text that may be seen only in part.</summary>
[Requires(typeof(Label))]
internal sealed class FractionText : Component
{
    private FractionTextController? controller;

    /// <summary>What is written counts as a whole, what is read is the part that is seen.</summary>
    public string Text
    {
        get => Get<Label>()!.Text;
        set => Get<Label>()!.Text = Exists(controller) ? controller.UpdateText(value) : value;
    }

    protected override void OnCreate() => controller = Get<FractionTextController>();
}

using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Notes which cards and explanations the player sees.</summary>
public sealed class CardEar : FirstTimeEar
{
    public override string Kind => "card";

    public override void Begin()
    {
        base.Begin();
        SecondaryNotificationManager.Shown.Add(NoteFirst);
    }

    public override void End(string path) => SecondaryNotificationManager.Shown.Remove(NoteFirst);
}

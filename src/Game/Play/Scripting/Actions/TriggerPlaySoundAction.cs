using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>Plays a sound.</summary>
public sealed class TriggerPlaySoundAction : TriggerAction
{
    public ConfigurableAudiable sound = new();

    /// <summary>The place that the sound comes from. If it isn't set, the sound is heard everywhere.</summary>
    public SceneObject? position;

    public override string ActionName => $"PlaySound({sound.name})";

    public override bool Perform()
    {
        if (position is { Exists: true } place) sound.Play(place.Transform);
        else sound.Play();
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("sound", sound.name.Length > 0);
}

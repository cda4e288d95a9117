using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>"Hum, everybody": notes rise from the soldiers, here and there.</summary>
internal static class HummedNotes
{
    [NameOf("sprite")] private const string Single = "karst_note_0", Pair = "karst_note_1";

    // World units and seconds.
    private const float Head = 62, Rise = 55, Sway = 7, Life = 1.8f, Pause = 0.3f;

    /// <summary>Until another song plays.</summary>
    public static IEnumerator<Wait> Float(string player, string song)
    {
        var chance = new Random(1); // separate from the game's random numbers, because visual effects must not influence the game
        while (PlaylistHandlerSoundGroup.IsPlaying(song))
        {
            var singers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(player).FindAll(static unit => unit.IsAlive() && unit.Get<ArmyUnitScript>() != null);
            if (singers.Count > 0) Add(singers[chance.Next(singers.Count)].GetPosition(), chance.Next(2) == 0 ? Single : Pair);
            yield return Wait.Seconds(Pause);
        }
    }

    private static void Add(Vector2 singer, string picture)
    {
        var note = new SceneObject("Note");
        note.Transform.SetPosition2(singer);
        note.Add<LayerBehaviour>().SetLayer(Layer.LayerName.SkyObjects);
        var shown = new SceneObject("Picture", note);
        var sprite = shown.Add<Sprite>();
        sprite.SetSprite(SpriteCache.Instance.GetSprite(picture));
        Tween.Value(note, 0, 1, Life, part =>
        {
            shown.Transform.LocalPosition = new Vector3(Sway * MathF.Sin(part * MathF.Tau), Head + Rise * part, 0);
            sprite.Alpha = Math.Min(1, 3 * (1 - part));
        }).OnComplete(note.Destroy);
    }
}

using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>A rescued prisoner, who gets up from his puddle and is teleported home.</summary>
public sealed class RescueGameObjectScript : Component
{
    [NameOf("clip")] private const string Man = "army_marine_liberated_man", Woman = "army_marine_liberated_woman";
    [NameOf("sprite")] private const string LyingMan = "marine_liberated_man_0001", LyingWoman = "marine_liberated_woman_0001";

    private const float Pause = 0.5f, PuddleSeconds = 1, MostDelay = 0.15f; // seconds

    public SceneObject marineGameObject = null!, puddleGameObject = null!;

    private SpriteAnimator marineAnimator = null!; // these are set at the first rescue
    private Sprite marineSprite = null!, puddleSprite = null!;
    private bool manAnimation = true; // whoever was a woman once stays one at every later rescue

    public void Init()
    {
        marineAnimator = marineGameObject.Get<SpriteAnimator>()!;
        marineSprite = marineGameObject.Get<Sprite>()!;
        puddleSprite = puddleGameObject.Get<Sprite>()!;
        Work.Cancel(marineGameObject);
        marineGameObject.SetActive(true);
        marineSprite.FlipX = Rng.Range(0, 100) < 50;
        if (Rng.Range(0, 100) < 50) manAnimation = false;
        marineAnimator.Stop();
        marineSprite.SetSprite(SpriteCache.Instance.GetSprite(manAnimation ? LyingMan : LyingWoman));
        marineSprite.SetAlpha(1);
        puddleSprite.SetAlpha(1);
        Work.Start(this, GetUpAndLeave());
    }

    private IEnumerator<Wait> GetUpAndLeave()
    {
        yield return Wait.Seconds(Pause);
        var clip = SpriteCache.Instance.GetAnimation(manAnimation ? Man : Woman);
        marineAnimator.PlayFromFrame(clip, 0);
        yield return Wait.While(() => marineAnimator.IsPlaying(clip));
        yield return Wait.Seconds(Pause);
        Tween.Alpha(puddleGameObject, 0, PuddleSeconds);
        var world = UniqueGameObjects.GetWorld();
        if (world != null && world.EffectsController is { } effects)
        {
            var teleport = effects.CreateTeleport();
            teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
            teleport.TeleportOut(marineGameObject, Rng.Range(0, MostDelay));
        }
        yield return Wait.While(() => marineGameObject.ActiveSelf || puddleSprite.Alpha > 0);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}

using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Shows on the HUD how many lives are left, as a skull for each and in numbers. With each lost life, one skull goes out.</summary>
public sealed class Minigame3SkullHud : Component
{
    private const string LifeLost = "RedGlowAnimation", NoneLeft = "RedGlowAnimLoop", SkullGoesOut = "SkullAnimation";

    public Label? text;

    /// <summary>The remaining lives and the total.</summary>
    public string format = "{0}/{1}";

    [NotAuthored] public int currentLives = 6, totalLives = 6;

    [Plays(LifeLost, NoneLeft)] public StateAnimator glowAnimator = null!;

    public Transform skullsParent = null!;
    public Template skullTemplate = null!;

    private readonly List<SceneObject> skullList = [];
    private int _previousCurrentLives = -1, _previousTotalLives = -1; // the numbers on display

    public void Init(int lives)
    {
        skullList.Clear();
        currentLives = totalLives = lives;
        _previousCurrentLives = _previousTotalLives = -1;
        for (var i = 0; i < lives; i++)
        {
            var skull = skullTemplate.Instantiate(skullsParent.Object);
            skull.SetActive(true);
            skullList.Add(skull);
        }
    }

    public void ConsumeLife()
    {
        if (currentLives < 1)
        {
            glowAnimator.Play(NoneLeft);
            return;
        }
        glowAnimator.Play(LifeLost, 0);
        currentLives--;
        if (currentLives < skullList.Count && skullList[currentLives].Get<StateAnimator>() is { } skull) skull.Play(SkullGoesOut);
        UpdateText();
    }

    public void UpdateText()
    {
        if (_previousTotalLives == totalLives && _previousCurrentLives == currentLives) return;
        if (text != null) text.SetLocalizedText(string.Format(null, format, currentLives, totalLives));
        (_previousCurrentLives, _previousTotalLives) = (currentLives, totalLives);
    }

    protected override void OnLateFrame() => UpdateText();
}

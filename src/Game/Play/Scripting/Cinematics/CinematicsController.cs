using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Holds the films of a stage, one for each child object. They only play when asked to.</summary>
public sealed class CinematicsController : Component
{
    public SceneObject? GetCinematic(string name) => Object.Child(name);

    /// <summary>False if there is no film of that name.</summary>
    public bool PlayCinematic([NameOf(NameOfAttribute.SceneObject)] string name)
    {
        var film = GetCinematic(name);
        if (film == null) return false;
        film.SetActive(true);
        film.Get<StageCinematic>()?.Play();
        return true;
    }

    public void DeactivateCinematics()
    {
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.SetActive(false);
    }

    protected override void OnCreate() => DeactivateCinematics();
}

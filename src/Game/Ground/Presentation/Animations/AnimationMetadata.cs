namespace Quellmarch.Presentation;

/// <summary>
/// Points on the pictures of a clip, as offsets from the unit's origin; z is the height above the ground. They apply to units facing
/// right.
/// </summary>
public interface AnimationMetadata
{
    Vector3 GetOffset(string name, int frame);
}

/// <summary>Returns the same point for every request.</summary>
public sealed class AnimationMetadataSingle(Vector3 offset) : AnimationMetadata
{
    public Vector3 GetOffset(string name, int frame) => offset;
}

/// <summary>One point for each frame, and 0 for frames beyond them.</summary>
public sealed class AnimationMetadataPerFrame(Vector3[] offsets) : AnimationMetadata
{
    public Vector3 GetOffset(string name, int frame) => frame >= 0 && frame < offsets.Length ? offsets[frame] : Vector3.Zero;
}

/// <summary>Points by name, and 0 for other names.</summary>
public sealed class AnimationMetadataDict(Dictionary<string, AnimationMetadata> metadatas) : AnimationMetadata
{
    public Vector3 GetOffset(string name, int frame) => metadatas.TryGetValue(name, out var named) ? named.GetOffset(name, frame) : Vector3.Zero;
}

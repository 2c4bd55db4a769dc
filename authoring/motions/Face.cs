using Engine.Animation;

namespace Authoring.Motions;

/// <summary>In the order of the cells on the eye sheet.</summary>
public enum Eyes { Open, HalfClosed, Smile, Closed, Eager, Surprised, Happy, Wink, Angry, Troubled, Sad, Sparkling }

/// <summary>In the order of the cells on the mouth sheet.</summary>
public enum Mouth { Shut, Small, Wide, Cry }

/// <summary>
/// Clips change the face through a joint of its own: its place chooses the eyes, its size the mouth. A clip that leaves
/// the eyes alone lets them blink.
/// </summary>
static class Face
{
    public const string Joint = "c_facial";

    public static ClipMaker Eyes(this ClipMaker clip, params (float Time, Eyes Look)[] looks)
    {
        clip.On<Transform>(Joint).Step(t => t.LocalPosition, Array.ConvertAll(looks, l => (l.Time, EyePlace((int)l.Look))));
        return clip;
    }

    public static ClipMaker Mouth(this ClipMaker clip, params (float Time, Mouth Look)[] looks)
    {
        clip.On<Transform>(Joint).Step(t => t.LocalScale, Array.ConvertAll(looks, l => (l.Time, MouthSize((int)l.Look))));
        return clip;
    }

    /// <summary>Two columns of eight, a hundredth of a unit for a whole sheet.</summary>
    static Vector3 EyePlace(int cell) => new(cell % 8 / 800f, cell / 8 / 200f, 0f);

    /// <summary>One column of four is in use; full size is the first.</summary>
    static Vector3 MouthSize(int cell) => new(1f - cell / 4f, 1f, 1f);
}

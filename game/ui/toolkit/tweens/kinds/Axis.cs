/*
 * Axis values double as vector indices, so their order must stay.
 */
namespace UI.TweenAnimation;

public enum Axis { X, Y, Z }

static class AxisExtension
{
    public static Vector3 With(this Vector3 vector, Axis axis, float value)
    {
        vector[(int)axis] = value;
        return vector;
    }
}

using System.Numerics;

namespace Engine.UI;

// Each event goes to the nearest object, from the touched one upwards, that has a component for it.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same object without a drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Goes to every object under the finger, as does the exit.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

/// <summary>The finger left the object or the screen.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

/// <summary>Needed to take part in dragging at all.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

/// <summary>Something was dragged here and released.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent e);
}

/// <summary>
/// Follows two fingers, also those that a mouse lends itself for its wheel or its right button. Nothing else feels these.
/// </summary>
public interface ITwoFingers;

public interface IWheel
{
    void OnWheel(PointerEvent e);
}

/// <summary>Decides which points of the graphics on and below its object can be touched.</summary>
public interface ITouchFilter
{
    bool LetsThrough(Vector2 screen);
}

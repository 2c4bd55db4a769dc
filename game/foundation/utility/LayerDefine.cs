namespace Mewkin2;

/// <summary>The layers of scene objects: what a camera shows and what a tap can hit.</summary>
public static class LayerDefine
{
    public const int Default = 0;
    public const int TransparentFX = 1;
    public const int IgnoreRaycast = 2;
    public const int Water = 4;
    public const int UI = 5;
    public const int Floor = 6;
    public const int WaitPointZone = 7;
    public const int PostProcessing = 8;
    public const int FieldDragTarget = 9;
    public const int Front = 10;
    public const int Indoor = 11;
    public const int Shadow = 13;
    public const int Transition = 14;
    public const int MapView = 15;

    /// <summary>Stays lit when the interface is dimmed.</summary>
    public const int SystemGUI = 16;

    public const int UI3D = 17;
    public const int MapGroundPlane = 18;
    public const int GameUI3D = 19;
    public const int MewkinDetail = 20;
    public const int Composit = 25;
    public const int Debug = 31;
}

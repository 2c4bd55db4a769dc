using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Draws nothing, yet catches touches.</summary>
public class HideImage : TouchArea;

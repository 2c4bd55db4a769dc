using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Welcomes those who come home, while they unpack.</summary>
public sealed class UIExpeditionResult : AppStackableUIBase<UIExpeditionResult.Param>
{
    public sealed class Param : AppUIStackerDefaultParam;

    public const string AssetPath = "UI/Expedition/Expedition_Result";

    public UITransitionBase transition = null!;

    public override UITransitionBase GetTransition() => transition;
    public override IEnumerator? OnOpen(Param? param) => null;
}

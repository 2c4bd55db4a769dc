using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>Points at something and moves along with it, until whoever opened it closes it.</summary>
public sealed class UIArrowIcon : FrontUIBase<UIArrowIcon.ArrowParam>
{
    public sealed class ArrowParam : FrontUIParamBase
    {
        public float Scale { get; set; } = 1f;

        /// <summary>What it points at; the position counts from there.</summary>
        public Transform Parent { get; set; } = null!;
    }

    public RectTransform arrowRoot = null!;

    protected override IEnumerator? OnOpen(ArrowParam param)
    {
        arrowRoot.LocalScale = new Vector3(param.Scale);
        Transform.SetParent(param.Parent, keepWorld: false);
        Transform.LocalPosition = param.Position;
        return null;
    }
}

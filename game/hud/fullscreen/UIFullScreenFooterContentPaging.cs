namespace Mewkin2;

/// <summary>Turns the pages of a full-screen frame's list.</summary>
public sealed class UIFullScreenFooterContentPaging : UIFullScreenFooterContentBase<UIFullScreenFooterContentPaging.Param>
{
    public const string AssetPath = "UI/FullScreenFooterContent/FullScreenFooterContentPaging";

    public sealed class Param : DefaultParam
    {
        /// <summary>Gets the number of the page, from 1.</summary>
        public Action<int>? OnPaging;

        public int MaxPage = 1;
    }

    public UIPaging paging = null!;

    protected override void OnInitialize(Param param) => paging.Setup(1, param.MaxPage, param.OnPaging);
}

using Multilingual;
using static Multilingual.TextIdShipping;

namespace Authoring.Texts;

sealed class ShippingTexts : IContent
{
    internal static readonly Dictionary<TextIdShipping, string> All = new()
    {
        [NoSelectStartAlertMessage] = "はこぶものを えらんでください",
        [FullReserveAlertMessage] = "にもつが いっぱいです",
        [LessMaterialAlertMessage] = "はこぶものが たりません",
        [Top_List_Title] = "行き先",
        [GradeUp_Time] = "かかる時間",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Shipping, All);
}

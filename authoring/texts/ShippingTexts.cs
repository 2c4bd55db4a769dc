using Multilingual;
using static Multilingual.TextIdShipping;

namespace Authoring.Texts;

sealed class ShippingTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.Shipping, new Dictionary<TextIdShipping, string>
    {
        [NoSelectStartAlertMessage] = "はこぶものを えらんでください",
        [FullReserveAlertMessage] = "にもつが いっぱいです",
        [LessMaterialAlertMessage] = "はこぶものが たりません",
        [Top_List_Title] = "行き先",
        [GradeUp_Time] = "かかる時間",
    });
}

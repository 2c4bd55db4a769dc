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
        [GradeUp_Time] = "かかる時間",

        // Spare: nothing says these.
        [Top_List_Title] = "行き先",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Shipping, All);
}

using Multilingual;

namespace Mewkin2;

/// <summary>What the screens of the houses say.</summary>
static class WorkTexts
{
    public static string Get(TextIdFacilityAndExpedition id) => TextHolder.I.Get(Category.FacilityAndExpedition, id) ?? "";

    public static string Format(TextIdFacilityAndExpedition id, object? value) => string.Format(Get(id), value);
}

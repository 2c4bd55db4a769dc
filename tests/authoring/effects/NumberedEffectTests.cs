/*
 * Takes the number in each field of EffectId, turns it into an asset path and expects the declared
 * content to have a piece there.
 */
using Mewkin2;
using Xunit;

namespace Authoring.Tests.Effects;

public class NumberedEffectTests
{
    [Fact]
    public void Every_effect_that_code_plays_by_name_is_authored()
    {
        var content = ContentList.FromAllClasses();
        var missing = typeof(EffectId).GetFields().Where(
            id => content.Find(EffectManager.CreateAssetPath((int)id.GetValue(null)!)) is null);
        Assert.Empty(missing.Select(id => id.Name));
    }
}

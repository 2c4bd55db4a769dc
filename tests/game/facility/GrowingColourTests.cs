using Engine.Rendering;

namespace Game.Tests.Facilities;

/// <summary>A crop may grow while the player puts things away and everything that can't be taken is grey.</summary>
public class GrowingColourTests
{
    sealed class Plot : FacilityProductionCellBase
    {
        public override bool IsWaiting => false;
        public override bool IsGrowth => true;
        public override bool IsHervest => false;
    }

    [Fact]
    public void A_plot_that_grows_while_it_is_tinted_has_its_own_colour_again()
    {
        _ = new World();
        var own = new Color(0.8f, 0.6f, 0.4f);
        var plot = new SceneObject("plot").Add<Plot>();
        var earth = new SceneObject("earth", plot.Transform).Add<MeshRenderer>();
        earth.SharedMaterial = new Material("Toon") { Color = own };
        plot.SetupRenderer();

        plot.SetColor(new Color(0.5f, 0.5f, 0.5f));
        plot.SetupRenderer();
        Assert.NotEqual(own, earth.Material!.Color);
        plot.UpdateVanish(0.5f);
        Assert.NotEqual(own with { A = 0.5f }, earth.Material.Color);
        plot.UpdateVanish(1f);
        plot.SetDefaultColor();
        Assert.Equal(own, earth.Material.Color);
    }
}

using Authoring.Models.Harbour;

namespace Authoring.Areas;

/// <summary>Shows the ships of the first island their way home, from its northern shore.</summary>
sealed class LighthousePlace() : GreatWork([11, 12, 13, 14], new(-6.1f, 12.2f), static done => new Lighthouse((Lighthouse.Stage)done));

/// <summary>Stands at the end of the lane of the second island, above all its roofs.</summary>
sealed class BellTowerPlace() : GreatWork([15, 16, 17, 18], new(-0.5f, 14.3f), static done => new BellTower((BellTower.Stage)done));

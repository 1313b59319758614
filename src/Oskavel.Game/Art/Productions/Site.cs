using System.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Places the parts of a production on its yard. Places count from the middle of the yard, which reaches about 0.6.</summary>
internal sealed class Site(Sculptor sculptor, Yard yard, ArchitectureStyles style, ProductionRecipe recipe)
{
    private readonly Architecture _architecture = style switch
    {
        ArchitectureStyles.Nordic => new NordicArchitecture(sculptor, recipe.Wall, recipe.Roof),
        ArchitectureStyles.City => new CityArchitecture(sculptor, recipe.Wall, recipe.Roof),
        ArchitectureStyles.Frontier => new FrontierArchitecture(sculptor, recipe.Wall, recipe.Roof),
        ArchitectureStyles.Desert => new DesertArchitecture(sculptor, recipe.Wall, recipe.Roof),
        ArchitectureStyles.Japanese => new JapaneseArchitecture(sculptor, recipe.Wall, recipe.Roof),
        _ => new TimberArchitecture(sculptor, recipe.Wall, recipe.Roof),
    };

    public int Level => yard.Level;

    public ProductionRecipe Recipe => recipe;

    public Palette Palette => sculptor.Palette;

    /// <summary>The storeys of the main building.</summary>
    public int Storeys => Level switch { 0 => 1, < 5 => 2, _ => 3 };

    public void Sculpt()
    {
        yard.Sculpt(At(0, 0));
        Action<Site> make = recipe.Trade switch
        {
            Trades.Mill => FarmTrades.Mill,
            Trades.Farm => FarmTrades.Farm,
            Trades.Press => FarmTrades.Press,
            Trades.Sawmill => CraftTrades.Sawmill,
            Trades.Market => CraftTrades.Market,
            Trades.Pottery => CraftTrades.Pottery,
            Trades.Fishery => WaterTrades.Fishery,
            Trades.Distillery => WaterTrades.Distillery,
            Trades.Mine => MountainTrades.Mine,
            Trades.GemCutter => MountainTrades.GemCutter,
            _ => throw new InvalidOperationException($"There is no building for {recipe.Trade}."),
        };
        make(this);
    }

    /// <summary>Returns the sculptor, set to a place.</summary>
    public Sculptor At(float x, float z, float yaw = 0, float size = 1, float lift = 0)
    {
        sculptor.Stand(new Vector3(x, lift, z) * yard.Scale + new Vector3(0, yard.Height, 0), yaw, size * yard.Scale);
        return sculptor;
    }

    /// <summary>Returns the biome's architecture, set to a place.</summary>
    public Architecture Build(float x, float z, float yaw = 0, float size = 1)
    {
        At(x, z, yaw, size);
        return _architecture;
    }

    /// <summary>Adds the main building, which gains storeys and a wing across it with the levels.</summary>
    public void AddHall(float x, float z, float wide, float deep)
    {
        Build(x, z).Hall(wide, deep, Storeys);
        if (Level >= 3)
            Build(x - wide * 0.4f, z - 0.03f, 90, 0.94f).Hall(deep + 0.12f, 0.24f, Storeys);
    }

    /// <summary>Adds the <see cref="ProductionRecipe.Prop"/>.</summary>
    public void AddProp(float x, float z, float yaw = 0, float size = 1, float lift = 0) => Prop.Add(recipe.Prop, At(x, z, yaw, size, lift));
}

namespace Oskavel.Game.Art.Productions;

/// <summary>What a production building can be. Biome files name them.</summary>
internal enum Trades
{
    Mill,
    Farm,
    Press,
    Sawmill,
    Market,
    Pottery,
    Fishery,
    Distillery,
    Mine,
    GemCutter,
}

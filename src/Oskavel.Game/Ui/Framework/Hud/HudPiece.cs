using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework.Hud;

/// <summary>Something that a feature shows in the HUD during a level.</summary>
/// <param name="Order">Within a place, lower orders lie nearer to its start. The game screen's own pieces count in tens from 0.</param>
/// <param name="Template">Builds on a <c>UiNode</c> and gives it a size. <see cref="HudLayout"/> sets the position.</param>
public sealed record HudPiece(HudPlaces Place, int Order, ITemplate<Component> Template)
{
    /// <summary>True keeps its room while it is hidden, so that a piece that comes and goes every turn moves no neighbour.</summary>
    public bool KeepsRoom { get; init; }

    /// <summary>Whether it fades out with the counters after the last tile.</summary>
    public bool FadesAtLevelEnd { get; init; } = true;
}

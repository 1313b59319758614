/*
 * Adds a two-state button to the Graphics tab that starts from the current draw list's shadow flag
 * and writes it back.
 */
using Oskavel.Engine.Graphics;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Switches all shadows, until the program ends.</summary>
public sealed class ShadowsDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButton(
        "Shadows On", "Shadows Off", DrawList.Current.HasShadows ? 1 : 0, state => DrawList.Current.HasShadows = state > 0, "Graphics");
}

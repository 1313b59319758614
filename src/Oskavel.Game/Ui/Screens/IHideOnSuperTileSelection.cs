namespace Oskavel.Game.Ui.Screens;

/// <summary>Makes room while the player chooses a super tile.</summary>
public interface IHideOnSuperTileSelection
{
    void Hide();

    void Restore();
}

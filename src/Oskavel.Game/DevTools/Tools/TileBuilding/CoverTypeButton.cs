/*
 * Draws a cover on a square button and leaves the meaning of a click to the derived class. AddTo
 * builds the button with its icon and label and attaches the component; a derived class then calls
 * UpdateVisual, which shows one of the two and hides the other.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>A square button that shows a cover: its icon, or its two letters where it has no icon.</summary>
public abstract class CoverTypeButton : Component
{
    private const float Side = 52;

    private Image _iconImage = null!;
    private Label _label = null!;

    /// <summary>Adds this component to a new button below the parent.</summary>
    public void AddTo(UiNode parent, string name)
    {
        UiNode node = parent.AddButton("", OnClick, DevLooks.Button with { Size = new Vector2(Side) }).Node;
        node.Name = name;
        _iconImage = node.AddChild("Icon").Fill(new Insets(6)).Add<Image>(static icon => (icon.KeepsAspect, icon.TakesHits) = (true, false));
        _label = node.AddText("", DevLooks.Body);
        _label.Node.Fill();
        // Comes last because a derived class may call UpdateVisual as it wakes, and that needs the
        // icon and the label.
        node.Add(this);
    }

    protected abstract void OnClick();

    protected void UpdateVisual(CoverTypes coverType)
    {
        var config = ConfigAssets.Get<CoverTypesConfig>();
        // A cover missing from the fallback list is never looked up in the config. It gets its
        // letters in white.
        bool isKnown = config.FallbackItem.Items.Any(item => item.Type == coverType);
        Color color = isKnown ? config.GetDefaultColor(coverType) : Color.White;
        Sprite? sprite = isKnown ? config.GetDefaultSprite(coverType) : null;
        (_iconImage.Sprite, _iconImage.Color) = (sprite, sprite?.IsPlain == true ? color : Color.White);
        (_label.Text, _label.Color) = (CoverTypesConfig.GetCode(coverType), color);
        _iconImage.Object.SetActive(sprite != null);
        _label.Object.SetActive(sprite == null);
    }
}

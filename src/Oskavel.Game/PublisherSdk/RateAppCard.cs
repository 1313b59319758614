/*
 * Builds the rating card in code and reports the chosen number of stars. Build creates the panel,
 * the stars and the two buttons; a click on a star runs Choose, which stores the rating and
 * redraws the stars. Send closes the card and passes the rating to Rated, which QNManager sets to
 * record it as an event.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.PublisherSdk;

/// <summary>Asks for one to five stars. There is no store to send them to, so they go to the local analytics, and the card says so.</summary>
internal sealed class RateAppCard : Component
{
    private const int MaxRating = 5;
    private const float StarSize = 76;
    private const float UnchosenAlpha = 0.25f;

    /// <summary>
    /// Filled in ascending order, so index i belongs to rating i + 1.
    /// </summary>
    private readonly List<Image> _stars = [];
    private Button _sendButton = null!;
    private int _rating;

    /// <summary>The card over a darkened screen.</summary>
    public static Template<RateAppCard> Template { get; } = NodeTemplate.Of("Rate the game", Build);

    /// <summary>Gets the rating. Not called when the player declines.</summary>
    public Action<int>? Rated { get; set; }

    private static RateAppCard Build(UiNode root)
    {
        Theme theme = Theme.Current;
        var card = new RateAppCard();
        root.Fill();
        root.Add<Image>(shade => shade.Color = theme.Veil with { A = 0.6f });
        UiNode panel = root.AddPanel(name: "Card").Node;
        panel.SizeDelta = new Vector2(560, 420);
        panel.AddText(Quendle.getLocalizedString("qn_rate_title"), theme.Heading).Node.AlongTop(60, below: 28);
        for (int rating = 1; rating <= MaxRating; rating++)
            card.AddStar(panel, rating);
        panel.AddText(Quendle.getLocalizedString("qn_rate_message")).Node.AlongBottom(80, above: 128, sides: 24);
        AddButton("qn_rate_later", card.Close, theme.QuietButton, x: -128);
        card._sendButton = AddButton("qn_rate_send", card.Send, theme.Button, x: 128);
        // Must come after the stars and the send button exist, since it touches both. It dims all
        // stars and blocks sending until one is chosen.
        card.Choose(0);
        return root.Add(card);

        Button AddButton(string textKey, Action onClick, ButtonStyle style, float x)
        {
            Button button = panel.AddButton(Quendle.getLocalizedString(textKey), onClick, style);
            // Widths of 240 at offsets of -128 and 128 leave a gap of 16 between the two buttons.
            button.Node.At(Align.Bottom, new Vector2(240, 80), new Vector2(x, 32));
            return button;
        }
    }

    private void AddStar(UiNode panel, int rating)
    {
        Image star = panel.AddIcon("star", StarSize);
        star.Node.Name = $"Rating {rating}";
        // Spreads the stars evenly around the middle: the step is 76 + 14 = 90 and the middle
        // rating is 3, so ratings 1 to 5 get offsets -180, -90, 0, 90 and 180.
        star.Node.At(Align.Top, new Vector2(StarSize), new Vector2((rating - (MaxRating + 1) / 2f) * (StarSize + 14), -108));
        star.TakesHits = true;
        star.Node.Add<Button>().Clicked.Subscribe(_ => Choose(rating));
        _stars.Add(star);
    }

    private void Choose(int rating)
    {
        _rating = rating;
        _sendButton.IsInteractable = rating > 0;
        // Rating 3 makes indexes 0 to 2 opaque and leaves 3 and 4 faint.
        for (int i = 0; i < _stars.Count; i++)
            _stars[i].Alpha = i < rating ? 1 : UnchosenAlpha;
    }

    private void Send()
    {
        // Closing comes first, so the card is already dismissed when the handler runs. The rating
        // is at least 1 here, as the button can't be used at 0.
        Close();
        Rated?.Invoke(_rating);
    }

    private void Close() => PublisherCanvas.Instance.Close(this);
}

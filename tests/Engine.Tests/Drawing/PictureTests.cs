/*
 * Draws small scenes into an in-memory window and checks the colours of chosen pixels. A test
 * fills the shared draw list, Draw sends it to the device and reads the window back, and At and
 * AssertNear look up places in stage units. The stage's y axis points up while a picture's rows
 * run down, and At turns one into the other. The helpers at the end make squares and textures with
 * hard edges, so that the expected colour can be worked out by hand.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Tests;

/// <summary>What really arrives on the screen, pixel by pixel. The window is half as big as the stage.</summary>
public sealed class PictureTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);
    private static readonly Matrix3x2 InPlace = Matrix3x2.Identity;
    /// <summary>
    /// Fields are set in the order written, and the window must come first: the device gets its
    /// drawing functions through it.
    /// </summary>
    private readonly Window window = Window.InMemory(Screen.Width / 2, Screen.Height / 2);
    private readonly GraphicsDevice device = new(Window.FindFunction);
    private readonly DrawList list = new();

    public PictureTests() => list.Clear();

    public void Dispose()
    {
        // The reverse of the order in which they were made, so the device can still free what it
        // holds in the window.
        device.Dispose();
        window.Dispose();
    }

    [DrawingFact]
    public void LayersThenOrdersThenDistancesDecideWhatLiesOnTop()
    {
        // At x = 0 the higher layer wins although its order is the lowest. At x = 200 the smaller
        // distance beats the larger, the later of two equal keys wins, and order -9 loses in spite
        // of its distance of -50.
        Fill(new DrawKey(1, -100, 5), Green, 0);
        Fill(new DrawKey(0, 3, -2.5f), Blue, 0);
        Fill(new DrawKey(0, 3, 7), Red, 0);
        Fill(new DrawKey(0, 3, -2.5f), Green, 200);
        Fill(new DrawKey(0, 3, 7), Red, 200);
        Fill(new DrawKey(0, 3, -2.5f), Blue, 200);
        Fill(new DrawKey(0, -9, -50), Red, 200);
        var shown = Draw();
        Assert.Equal(Green, At(shown, 50, 50));
        Assert.Equal(Blue, At(shown, 250, 50));

        list.Clear();
        Fill(new DrawKey(5), Red, 0);
        // A new pass lies over everything before it, so key 0 here covers key 5 above.
        list.BeginPass(InPlace);
        Fill(new DrawKey(0), Blue, 0);
        Assert.Equal(Blue, At(Draw(), 50, 50));
    }

    [DrawingFact]
    public void ASpriteStandsUprightAndTakesItsLook()
    {
        // Upper half red, lower half blue at half opacity.
        var sprite = MakeSprite(2, 2, [255, 0, 0, 255, 255, 0, 0, 255, 0, 0, 128, 128, 0, 0, 128, 128]);
        var looks = new[]
        {
            Look.Plain,
            new Look(new Color(0.5f, 1, 1)) { Glow = new Color(0, 1, 0) },
            new Look(Color.White) { Grey = 1 },
            new Look(Color.White) { IsAdditive = true },
            new Look(Color.White.WithAlpha(0)),
        };
        for (int i = 0; i < looks.Length; i++) list.Draw(sprite, new Rect(100 * i, 0, 100, 100), InPlace, looks[i]);
        var shown = Draw(Green);
        AssertNear(Red, At(shown, 50, 90));
        // Half blue over the green background leaves half of each.
        AssertNear(new Color(0, 0.5f, 0.5f), At(shown, 50, 10));
        // The tint halves the red to 0.5, and the glow then adds full green.
        AssertNear(new Color(0.5f, 1, 0), At(shown, 150, 90));
        AssertNear(new Color(0.3f, 0.3f, 0.3f), At(shown, 250, 90));
        AssertNear(new Color(1, 1, 0), At(shown, 350, 90));
        AssertNear(Green, At(shown, 450, 90));
    }

    [DrawingFact]
    public void AStretchedBorderKeepsItsWidth()
    {
        // A frame of one red pixel around a blue middle.
        byte[] red = [255, 0, 0, 255], blue = [0, 0, 255, 255];
        var frame = new Sprite(MakeTexture(3, 3, [.. red, .. red, .. red, .. red, .. blue, .. red, .. red, .. red, .. red]))
        {
            Size = new Vector2(3, 3),
            Border = Vector4.One,
        };
        // At 20 stage units for each unit of the sprite, the border of 1 becomes 20 wide. So x =
        // 110 lies in the frame and 130 in the middle, however far the rest is stretched.
        list.DrawSliced(frame, new Rect(100, 100, 400, 300), unit: 20, InPlace, Look.Plain);
        var shown = Draw();
        foreach (var edge in (Vector2[])[new(110, 250), new(490, 250), new(300, 110), new(300, 390)]) AssertNear(Red, shown, edge);
        foreach (var middle in (Vector2[])[new(130, 130), new(470, 370), new(300, 250)]) AssertNear(Blue, shown, middle);
        AssertNear(Color.Black, shown, new Vector2(95, 250));
    }

    [DrawingFact]
    public void BordersThatMeetLeaveNoGapWhenStretched()
    {
        // Borders of 1 on both sides use up the whole size of 2. No source is left for the middle,
        // which must be filled all the same.
        var pill = new Sprite(MakeTexture(1, 1, [255, 0, 0, 255])) { Size = new Vector2(2, 2), Border = Vector4.One };
        list.DrawSliced(pill, new Rect(100, 100, 400, 300), unit: 20, InPlace, Look.Plain);
        AssertNear(Red, Draw(), new Vector2(300, 250));
    }

    [DrawingFact]
    public void APictureContinuesWithoutASeam()
    {
        var white = new Sprite(device.Pages.Add(64, 64, [.. Enumerable.Repeat(byte.MaxValue, 64 * 64 * 4)]));
        using var world = new World();
        var band = UiBuilder.Area(white, Color.White).Continue().Size(Screen.Width, 130);
        band.Transform.LocalPosition = new Vector3(Screen.Stage.Center, 0);
        band.Draw(list, Look.Plain);
        var shown = Draw();
        // Steps by 2 because a window pixel covers two stage units, so each pixel column is looked
        // at once.
        for (int x = 0; x < Screen.Width; x += 2) AssertNear(Color.White, shown, new Vector2(x, Screen.Stage.Center.Y));
    }

    [DrawingFact]
    public void ClipsCutWhatLeavesThemAndNothingElse()
    {
        list.PushClip(new Rect(100, 100, 200, 200));
        list.Fill(new Rect(0, 0, 400, 200), InPlace, new Look(Red));
        // Clips add up: the inner one leaves only x 100 to 200 and y 200 to 300 of the outer one.
        // That is why 150, 350 stays black although it lies in the inner clip.
        list.PushClip(new Rect(0, 200, 200, 400));
        list.Fill(new Rect(0, 0, 720, 1280), InPlace, new Look(Blue));
        list.PopClip();
        list.PopClip();
        list.Fill(new Rect(400, 0, 100, 100), InPlace, new Look(Green));
        var shown = Draw();
        AssertNear(Red, shown, new Vector2(250, 150));
        AssertNear(Blue, shown, new Vector2(150, 250));
        AssertNear(Green, shown, new Vector2(450, 50));
        foreach (var outside in (Vector2[])[new(50, 150), new(250, 250), new(150, 350), new(350, 150)])
            AssertNear(Color.Black, shown, outside);
    }

    [DrawingFact]
    public void PicturesOfOneTextureAreDrawnAtOnce()
    {
        for (int i = 0; i < 50; i++)
        {
            // Every other one has a clip that it doesn't touch, and some are out of sight.
            if (i % 2 == 0) list.PushClip(new Rect(0, 0, 600, 600));
            // The clipped squares on the stage end at 580 at the latest, inside the clip's 600.
            // One that crossed the clip would really have to be cut, and the single batch could no
            // longer be expected.
            Fill(new DrawKey(i % 3, -i), Red, i % 5 == 0 ? 5000 : 10 * i);
            if (i % 2 == 0) list.PopClip();
        }
        Draw();
        Assert.Equal(1, device.BatchCount);
    }

    [DrawingFact]
    public void LettersLieOnTheirOutlinesAndThoseOnTheirShadows()
    {
        // At size 200 the outline of 0.1 em is 20 wide, and the shadow lies 20 lower.
        var style = new TextStyle(BlockFont.Make(), 200, Red)
        {
            Growth = 0, OutlineColor = Green, OutlineWidth = 0.1f, ShadowColor = Blue, ShadowOffset = new Vector2(0, -0.1f),
        };
        var text = new TextLayout();
        text.Set("HH", style, Screen.Stage, new Vector2(0.5f, 0.5f));
        list.Draw(text, InPlace, Look.Plain);
        var shown = Draw();

        // Two blocks of 100 × 140, 20 apart, in the middle of the stage as a line of 240 × 140.
        var corner = new Vector2(360 - 120, 640 - 70);
        AssertNear(Red, shown, corner + new Vector2(5, 5));
        AssertNear(Red, shown, corner + new Vector2(215, 135));
        // The gap between the blocks is 20 wide and the outlines reach 20 from either side, so its
        // middle is covered.
        AssertNear(Green, shown, corner + new Vector2(110, 70));
        AssertNear(Green, shown, corner + new Vector2(-10, 70));
        AssertNear(Green, shown, corner + new Vector2(50, -10));
        // The outline ends 20 below the letter. The shadow is cast by letter and outline together
        // and so reaches 40 below, which puts -30 in it and -50 outside.
        AssertNear(Blue, shown, corner + new Vector2(50, -30));
        AssertNear(Color.Black, shown, corner + new Vector2(50, -50));
    }

    [DrawingFact]
    public void AnOffScreenPictureCanBeReadAndDrawn()
    {
        // Ten by twenty pixels show an area of 100 × 200, so a pixel covers 10 units each way.
        using var surface = new Surface(10, 20, new Rect(0, 0, 100, 200));
        list.Clear(surface.Area);
        // The upper left quarter. The clip isn't popped, so the next Clear has to drop it: the
        // green square drawn after that lies outside it.
        list.PushClip(new Rect(0, 100, 50, 100));
        list.Fill(new Rect(0, 0, 100, 200), InPlace, new Look(Red));
        device.Draw(list, surface, Blue);
        var read = device.Read(surface);
        Assert.Equal((Red, Blue, Blue), (read[0, 0], read[9, 0], read[0, 19]));

        list.Clear(surface.Area);
        list.Fill(new Rect(50, 0, 50, 100), InPlace, new Look(Green));
        // Without a background the surface keeps its earlier picture, so the red corner must still
        // be there.
        device.Draw(list, surface, background: null);
        read = device.Read(surface);
        Assert.Equal((Red, Green, Blue), (read[0, 0], read[9, 19], read[0, 19]));

        list.Clear();
        list.Draw(new Sprite(surface.Texture), new Rect(0, 0, 100, 200), InPlace, Look.Plain);
        var shown = Draw();
        AssertNear(Red, shown, new Vector2(20, 180));
        AssertNear(Blue, shown, new Vector2(20, 20));
    }

    [DrawingFact]
    public void PicturesThatNobodyHoldsGiveTheirPlaceBack()
    {
        // Sixteen fit a page.
        var pixels = new byte[500 * 500 * 4];
        var pages = new HashSet<Texture>();
        for (int i = 0; i < 40; i++)
        {
            pages.Add(AddAndForget());
            if (i % 4 != 3) continue;
            // A place becomes free only after its picture has been collected and finalized, so
            // both calls are needed.
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.Single(pages);

        // Not inlined, so that no reference to the picture stays behind in the loop and keeps it
        // alive. The set holds textures only.
        [MethodImpl(MethodImplOptions.NoInlining)]
        Texture AddAndForget() => device.Pages.Add(500, 500, pixels).Texture;
    }

    [DrawingFact]
    public void NothingOfAFormerPictureShowsAroundItsSuccessor()
    {
        // Fills a place with white and lets go of it, so that the clear picture below can be put
        // where white was.
        AddAndForget();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        var clear = new Sprite(device.Pages.Add(32, 32, new byte[32 * 32 * 4]));
        list.Draw(clear, new Rect(100, 100, 320, 320), InPlace, Look.Plain);
        var shown = Draw();
        // These places lie one unit inside the picture's edges, where smoothing mixes in what
        // surrounds it on the page. White left there would show.
        foreach (var edge in (Vector2[])[new(101, 260), new(418, 260), new(260, 101), new(260, 418)]) AssertNear(Color.Black, shown, edge);

        [MethodImpl(MethodImplOptions.NoInlining)]
        void AddAndForget() => device.Pages.Add(100, 100, [.. Enumerable.Repeat((byte)255, 100 * 100 * 4)]);
    }

    [DrawingFact]
    public void AFinePatternDrawnSmallIsCalm()
    {
        // One white column in four: without smaller copies it would be all white or all black.
        byte[] pixels = [.. Enumerable.Range(0, 64 * 64).SelectMany(at => at % 4 == 0 ? (byte[])[255, 255, 255, 255] : [0, 0, 0, 255])];
        // Takes a place in the pages before the pattern does, so the pattern isn't the first
        // picture put there.
        device.Pages.Add(5, 3, new byte[5 * 3 * 4]);
        // 64 columns on 32 units are 16 window pixels, so each pixel covers four columns, one of
        // them white: 0.25.
        list.Draw(new Sprite(device.Pages.Add(64, 64, pixels)), new Rect(100, 100, 32, 32), InPlace, Look.Plain);
        AssertNear(new Color(0.25f, 0.25f, 0.25f), Draw(), new Vector2(116, 116));
    }

    [DrawingFact]
    public void APictureFileGetsFinerWhenTheWindowGrowsAndCanStillBeFaded()
    {
        // White and black columns by turns, four pixels wide: at an eighth of the size they are one grey.
        using var stripes = new SKBitmap(64, 64);
        for (int at = 0; at < 64 * 64; at++) stripes.SetPixel(at % 64, at / 64, at % 8 < 4 ? SKColors.White : SKColors.Black);
        using var file = stripes.Encode(SKEncodedImageFormat.Jpeg, 100);
        var sprite = new Sprite(new Texture(PictureFile.Read(file.ToArray(), fullDensity: 4)!));
        list.Draw(sprite, new Rect(0, 0, 640, 640), InPlace, Look.Plain);
        list.Draw(sprite, new Rect(0, 640, 640, 640), InPlace, new Look(Color.White.WithAlpha(0.5f)));
        AssertNear(new Color(0.5f, 0.5f, 0.5f), Draw(), new Vector2(100, 100));

        // Pretends that the window is four times as big as the stage, so that Prepare gets a finer
        // picture from the file. The second Fit returns to the real window's size, without which
        // At would look in the wrong places.
        Screen.Fit(Screen.Width * 4, Screen.Height * 4);
        device.Prepare(sprite.Texture);
        Screen.Fit(Screen.Width / 2, Screen.Height / 2);
        var shown = Draw(Green);
        // The list still holds both drawings. A picture pixel covers 10 units, so x = 100 is
        // column 10, and 10 % 8 = 2 falls in a white stripe.
        AssertNear(Color.White, shown, new Vector2(100, 100));
        AssertNear(new Color(0.5f, 1, 0.5f), shown, new Vector2(100, 700));
    }

    [DrawingFact]
    public void ABoardsMaskHidesWhatStandsBehindItAndNotWhatComesInFront()
    {
        using var world = new World();
        var scene = new SceneRenderer(world);
        var white = new Sprite(MakeTexture(1, 1, [255, 255, 255, 255])) { Size = Vector2.One };
        // Pieces are one unit high and centred at y = 1.5, so they reach from 1 to 2.
        SceneObject Piece(float x, float z, Color colour)
        {
            var piece = new SceneObject().With<SpriteRenderer>(it => (it.Sprite, it.Color) = (white, colour));
            piece.Transform.LocalPosition = new Vector3(x, 1.5f, z);
            return piece;
        }
        // The opening runs from y = -3 to 1.5. Of the board's pieces, red lies behind the mask's z
        // of -1 and loses its upper half, while green at -3 lies in front and keeps it. Blue has
        // the same z as red but isn't on the board, so the mask leaves it alone.
        var mask = new SceneObject("Mask").With<DepthMask>(it => it.Opening = new Rect(-3, -3, 6, 4.5f));
        mask.Transform.LocalPosition = new Vector3(0, 0, -1);
        new SceneObject("Board").Containing(mask, Piece(-1, 0, Red), Piece(1, -3, Green)).Enter();
        Piece(0, 0, Blue).Enter();
        // A step of no time lets the renderers fill the scene's list without moving anything.
        world.Step(0);
        device.Draw(scene.List, Color.Black);
        var shown = device.ReadWindow();

        // The opening ends in the middle of all three pieces.
        float Height(float y) => Screen.Stage.Center.Y + y * Sprite.PixelsPerUnit;
        AssertNear(Red, shown, new Vector2(260, Height(1.3f)));
        AssertNear(Color.Black, shown, new Vector2(260, Height(1.7f)));
        AssertNear(Green, shown, new Vector2(460, Height(1.7f)));
        AssertNear(Blue, shown, new Vector2(360, Height(1.7f)));
    }

    /// <summary>
    /// The key holds for what is drawn after it, so it is set before the square, which stands on
    /// the lower edge of the stage.
    /// </summary>
    private void Fill(DrawKey key, Color colour, float x)
    {
        list.Key = key;
        list.Fill(new Rect(x, 0, 100, 100), InPlace, new Look(colour));
    }

    /// <summary>
    /// Doesn't clear the list: a second call draws the same things again, together with what was
    /// added since.
    /// </summary>
    private Picture Draw(Color? background = null)
    {
        device.Draw(list, background ?? Color.Black);
        return device.ReadWindow();
    }

    private static Texture MakeTexture(int width, int height, byte[] pixels)
    {
        // Without smoothing each pixel keeps a hard edge when enlarged, so places close to a
        // border have one clear colour.
        var texture = new Texture(width, height) { IsSmooth = false };
        texture.Write(pixels);
        return texture;
    }

    private static Sprite MakeSprite(int width, int height, byte[] pixels) => new(MakeTexture(width, height, pixels));

    /// <summary>
    /// Halves stage units to get window pixels and counts rows from the bottom: y = 0 is the last
    /// row.
    /// </summary>
    private static Color At(Picture shown, float x, float y) => shown[(int)(x / 2), shown.Height - 1 - (int)(y / 2)];

    private static void AssertNear(Color expected, Picture shown, Vector2 place) => AssertNear(expected, At(shown, place.X, place.Y));

    private static void AssertNear(Color expected, Color found)
    {
        // Takes the channel that is furthest off and ignores opacity. The 0.02 allowed is about 5
        // steps of 255, room enough for rounding and smoothing.
        float off = Math.Max(Math.Abs(expected.R - found.R), Math.Max(Math.Abs(expected.G - found.G), Math.Abs(expected.B - found.B)));
        Assert.True(off < 0.02f, $"expected {expected}, found {found}");
    }
}

namespace Pipkin.Kit;

/// <summary>Eyes that move. They belong to the face that is seen, or it would stare blankly until its next look is drawn.</summary>
sealed class Gaze(Image face, Character owner) : Image(face.Parent!, owner.Faces.IdleGaze, 0, face.Position.Y, face.Width, 1)
{
    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        var faces = owner.Faces;
        if (face.Seen != faces.Idle && face.Seen != faces.Hungry) return;
        Picture = face.Seen == faces.Idle ? faces.IdleGaze : faces.HungryGaze;
        base.Draw(painter, world, opacity);
    }
}

// A card's face with the finish of its rarity: 0 plain, 1 a band of light, 2 colors of the rainbow, 3 gold leaf, 4 glyphs that
// flash up. It lies where the mask says, and on the letters of the name. While the face loads another picture stands there.
texture _LoadingTex
float _LoadingBlend = 0
float _Monochrome = 0
float _isFade = 0
float Foil = 0
float Turn = 0
texture FinishMask
texture NameStrip
float HasName = 0
---
vec3 rainbow(float at) { return 0.5 + 0.5 * cos(6.2832 * (at + vec3(0.0, 0.33, 0.67))); }
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec4 face = mix(picture(uv), _LoadingTex(place), _LoadingBlend);
    float grey = dot(face.rgb, vec3(0.3, 0.59, 0.11));
    float along = place.x * 0.7 + place.y + Turn;
    float sweep = fract(along * 0.5 - time * 0.16);
    float band = pow(max(0.0, 1.0 - abs(sweep - 0.5) * 7.0), 2.0);
    vec3 light = vec3(0.0);
    if (Foil > 3.5) {
        vec2 cell = fract(place * vec2(13.0, 19.0)) - 0.5;
        float sign = smoothstep(0.09, 0.04, abs(abs(cell.x) + abs(cell.y) - 0.32));
        light = vec3(1.0, 0.72, 0.95) * (sign * (0.16 + 0.7 * band) + 0.22 * band);
    } else if (Foil > 2.5) light = vec3(1.0, 0.76, 0.3) * (grey * 0.26 + band * 0.5);
    else if (Foil > 1.5) light = rainbow(along * 1.4 - time * 0.08) * (0.13 + 0.3 * band) * (0.35 + grey);
    else if (Foil > 0.5) light = vec3(0.42) * band;
    light *= FinishMask(place).r;
    if (Foil > 0.5 && HasName > 0.5 && place.y > 0.8291) {
        vec3 leaf = Foil > 2.5 ? vec3(1.0, 0.8, 0.38) : Foil > 1.5 ? vec3(1.0, 0.86, 0.6) : vec3(0.86, 0.9, 0.97);
        if (grey < 0.5) leaf *= leaf * 0.62; // letters that were dark stand on a light plate
        float letter = NameStrip(vec2(place.x, (place.y - 0.8291) / 0.1709)).a;
        face.rgb = mix(face.rgb, leaf * (0.88 + 0.16 * sin(place.y * 260.0 + place.x * 30.0) + 0.9 * band), letter * face.a);
    }
    vec3 seen = mix(face.rgb + light * face.a, vec3(grey), _Monochrome);
    return vec4(mix(seen, seen * 0.45, _isFade), face.a) * tint;
}

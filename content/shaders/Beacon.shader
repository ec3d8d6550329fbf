// A band of light with two sparks that chase each other along it.
float Speed = 0.45
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float spark = pow(fract((place.x - time * Speed) * 2.0), 3.0);
    float across = 1.0 - abs(uv.y * 2.0 - 1.0);
    return vec4(tint.rgb + vec3(0.4) * spark * across, 0.0) * (across * across * (0.8 + spark));
}

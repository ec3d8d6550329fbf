// A card without foil: unlit, so that its colors are true everywhere on the table, and independent of time, so that it is cached.
texture _LoadingTex
float _LoadingBlend = 0
float _Monochrome = 0
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec3 face = picture(uv).rgb;
    if (_LoadingBlend > 0.0) face = mix(face, _LoadingTex(uv).rgb, _LoadingBlend);
    return vec4(mix(face, vec3(dot(face, vec3(0.3, 0.59, 0.11))), _Monochrome), 1.0) * tint;
}

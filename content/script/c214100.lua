-- Tidebell Undertaker
local s = GetID()

function s.filter(card) return card:IsType(TYPE_RITUAL) and (card:IsSpell() or card:IsSetCard(0x1D3)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, count = 1, key = 1, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    cost = aux.BanishSelf, possible = aux.Exists(s.filter, LOCATION_GRAVE),
    operation = function(_, p) aux.Search(p, s.filter, LOCATION_GRAVE) end,
  })
end

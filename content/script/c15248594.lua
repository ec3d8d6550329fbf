-- Calcurion Infinite Slate
local s = GetID()

function s.isCalcurion(c) return c:IsSetCard(0x1D1) end
function s.own(c) return c:IsFaceup() and s.isCalcurion(c) end

function s.strength(c) return 200 * #Duel.Find(s.isCalcurion, c:GetControler(), LOCATION_GRAVE) end
function s.pairs(_, p) return #Duel.Find(s.own, p, LOCATION_MZONE) // 2 end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = s.strength})
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DRAW,
    cost = aux.DetachCost(1),
    draws = s.pairs, possible = function(_, p) return Duel.Has(s.own, p, LOCATION_MZONE, 0, 2) end,
    operation = function(e, p) Duel.Draw(p, s.pairs(e, p)) end,
  })
end

-- Calcurion Cipher
local s, id = GetID()

function s.isCalcurion(c) return c:IsFaceup() and c:IsSetCard(0x1D1) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, key = 1, draws = 1, category = CATEGORY_DRAW,
    condition = aux.Exists(s.isCalcurion, LOCATION_MZONE),
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_HAND, 0)) end
    end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, range = LOCATION_GRAVE, category = CATEGORY_SPECIAL_SUMMON,
    cost = aux.BanishSelf, possible = aux.CanSummonTokens(93104633),
    operation = function(_, p) aux.SummonTokens(p, 93104633) end,
  })
end

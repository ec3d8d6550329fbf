-- Scorchveil Kennel
local s = GetID()

function s.isHound(m) return m:IsFaceup() and m:IsSetCard(0x188) end
function s.isDragon(m) return m:IsRace(RACE_DRAGON) end
function s.isLasting(card) return aux.IsScorchveil(card) and card:IsSpell() and card:IsType(TYPE_CONTINUOUS) and card:IsSSetable() end

function s.initial_effect(c)
  for _, kind in ipairs {Effect.Activation, Effect.Quick} do
    c:RegisterEffect(kind({
      count = 1, countsNegated = true, key = 1, times = TIMING_MAIN_PHASE_ENDS | TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED,
      condition = aux.AND(aux.InMainPhase, aux.Exists(s.isHound, LOCATION_MZONE)), cost = aux.TributeCost(s.isDragon),
    }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
    c:RegisterEffect(kind{
      desc = 1, count = 1, countsNegated = true, key = 2, category = CATEGORY_FROM_GRAVE, times = TIMING_END_PHASE,
      condition = function() return Duel.GetPhase() == PHASE_END end, target = aux.Target(s.isLasting, LOCATION_GRAVE, 0, 1, 1, SELECT_TO_FIELD),
      operation = function(e) for card in e:GetTargets():Each() do Duel.PlaceSpell(card) end end,
    })
  end
end
